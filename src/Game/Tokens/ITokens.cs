using Orvat.Framework;

namespace Orvat.DeveVudodad.Tokens;

/// <summary>Everything that the player owns by number: coins, lives, boosters.</summary>
public interface ITokens : IModule
{
    IToken? GetTokenById(int tokenId);
}
