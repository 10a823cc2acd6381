using Orvat.DeveVudodad.Tokens;

namespace Orvat.DeveVudodad.LiveOps;

/// <summary>
/// Lets one feature change the rewards that another pays. An event that a newer version of the game began may pay what this one doesn't have: the player sees and gets the rest.
/// </summary>
public sealed class RewardsConstructor(ITokens tokens) : IDisposable
{
    private readonly List<IRewardsModifier> _modifiers = [];

    /// <param name="bundleName">Tells the modifiers what the rewards are for.</param>
    public IEnumerable<TokenAmountById> GetResultReward(string bundleName, IEnumerable<TokenAmountById> rewards) =>
        _modifiers.Aggregate(rewards, (result, modifier) => modifier.GetResultReward(bundleName, result)).Where(reward => tokens.GetTokenById(reward.TokenId) is not null);

    public void AddRewardsModifier(IRewardsModifier modifier)
    {
        if (!_modifiers.Contains(modifier))
            _modifiers.Add(modifier);
    }

    public void RemoveRewardsModifier(IRewardsModifier modifier) => _modifiers.Remove(modifier);

    public void Dispose() => _modifiers.Clear();
}

public interface IRewardsModifier
{
    IEnumerable<TokenAmountById> GetResultReward(string bundleName, IEnumerable<TokenAmountById> rewards);
}
