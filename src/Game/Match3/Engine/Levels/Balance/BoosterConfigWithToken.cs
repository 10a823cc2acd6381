namespace Orvat.DeveVudodad.Match3.Impl.Core;

/// <summary>A booster that the player owns as a token.</summary>
public class BoosterConfigWithToken : BaseBoosterConfig
{
    [Authored] private int _tokenId = 0;

    public int TokenId => _tokenId;
}
