using Orvat.DeveVudodad.Tokens;

namespace Orvat.DeveVudodad.LiveOps;

/// <summary>Lets one feature change the rewards that another pays.</summary>
public sealed class RewardsConstructor : IDisposable
{
    private readonly List<IRewardsModifier> _modifiers = [];

    /// <param name="bundleName">Tells the modifiers what the rewards are for.</param>
    public IEnumerable<TokenAmountById> GetResultReward(string bundleName, IEnumerable<TokenAmountById> rewards) =>
        _modifiers.Aggregate(rewards, (result, modifier) => modifier.GetResultReward(bundleName, result));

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
