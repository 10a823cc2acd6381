namespace Orvat.DeveVudodad.Tokens.Impl;

/// <summary>A token whose amount is kept in the save.</summary>
public abstract class SavedToken(int tokenId, ITokenData data, ITokenSavesPartProvider savesPartProvider) : BaseToken(tokenId, data)
{
    /// <summary>The part of the document that is current now: not to be kept.</summary>
    protected ITokenSavesPart Saves => savesPartProvider.TokenSavesPart;

    protected override void SetAmount(int value)
    {
        Saves.AmountsByTokenId[Id] = value;
        base.SetAmount(value);
    }
}
