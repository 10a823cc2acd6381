namespace Orvat.DeveVudodad.Tokens.Impl;

/// <summary>A mere number: coins, boosters.</summary>
public sealed class Token : SavedToken
{
    public Token(int tokenId, ITokenData data, ITokensBalanceItem balanceItem, ITokenSavesPartProvider savesPartProvider)
        : base(tokenId, data, savesPartProvider) =>
        AddToAmount(Saves.AmountsByTokenId.TryGetValue(tokenId, out var saved) ? saved : balanceItem.DefaultAmount);

    public override void AddToAmount(int diffValue)
    {
        SetAmount((int)Math.Clamp((long)Amount.CurrentValue + diffValue, 0, int.MaxValue));
        RaiseChanged();
    }
}
