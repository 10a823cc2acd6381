using Orvat.HollinOfUsko.Balance.Data;
using Orvat.HollinOfUsko.SyncData;

namespace Orvat.HollinOfUsko.Balance.Impl;

public static class BalanceDiContainerExtensions
{
    /// <summary>
    /// Binds the balance, and each part that a level needs by itself: that of the server's if the user has one. Nothing is read until somebody needs a part, and by then
    /// the user should be signed in.
    /// </summary>
    public static Container BindBalance(this Container container, ProtoBalance baseBalanceAsset)
    {
        container.BindAll<BalanceData>().ToMethod(services =>
            LoadServersBalance(services) ?? baseBalanceAsset.LoadData());
        return container
            .BindPart(balance => balance.InappPurchases)
            .BindPart(balance => balance.Match3Points)
            .BindPart(balance => balance.Match3Boosters)
            .BindPart(balance => balance.Match3Rewards)
            .BindPart(balance => balance.Match3ExtraMovesBalance)
            .BindPart(balance => balance.Tokens)
            .BindPart(balance => balance.TokensShop);
    }

    /// <summary>None where nobody is signed in, as in tests of single levels.</summary>
    private static BalanceData? LoadServersBalance(Container services)
    {
        var balance = services.TryResolve<StorageDataManager>(out var storage) ? storage.BalanceProtoData?.LoadSyncData() : null;
        if (balance is null || IsComplete(balance))
            return balance;
        // An emptied file is a message, too.
        Log.Error("#Balance# The server's balance lacks a part, the built-in one is used");
        return null;
    }

    private static bool IsComplete(BalanceData balance) => balance is
    {
        SettlementBalance: not null, InappPurchases: not null, Match3Points: not null, Match3Boosters: not null, Match3Rewards: not null,
        Match3ExtraMovesBalance: not null, Tokens: not null, TokensShop: not null,
    };

    private static Container BindPart<T>(this Container container, Func<BalanceData, T?> get)
    {
        container.BindAll<T>().ToGetter(get);
        return container;
    }
}
