using Orvat.HollinOfUsko.Balance.Data;

namespace Orvat.HollinOfUsko.Balance.Impl;

public static class BalanceDiContainerExtensions
{
    /// <summary>Binds each part of the balance by itself. Nothing is read until somebody needs one.</summary>
    public static Container BindBalance(this Container container, ProtoBalance baseBalanceAsset)
    {
        container.BindAll<BalanceData>().ToMethod(_ => baseBalanceAsset.LoadData());
        return container
            .BindPart(balance => balance.SettlementBalance)
            .BindPart(balance => balance.InappPurchases)
            .BindPart(balance => balance.Match3Points)
            .BindPart(balance => balance.Match3Boosters)
            .BindPart(balance => balance.Match3Rewards)
            .BindPart(balance => balance.Match3ExtraMovesBalance)
            .BindPart(balance => balance.Tokens)
            .BindPart(balance => balance.TokensShop);
    }

    private static Container BindPart<T>(this Container container, Func<BalanceData, T?> get)
    {
        container.BindAll<T>().ToGetter(get);
        return container;
    }
}
