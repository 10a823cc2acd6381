using Orvat.DeveVudodad.LiveOps;
using Orvat.DeveVudodad.Tokens;
using Orvat.HollinOfUsko.Saves;

namespace Orvat.DeveVudodad.Merge.Impl;

/// <summary>Puts parcels into rewards of others while the event runs, for those who know what they are good for.</summary>
public sealed class MergeRewardsModifier(RewardsConstructor rewardsConstructor, ISaveStateProvider saves) : IRewardsModifier, IDisposable
{
    private MergeRewardsModificationsBalance _balance = new();

    public void Init(MergeRewardsModificationsBalance balance)
    {
        _balance = balance;
        rewardsConstructor.AddRewardsModifier(this);
    }

    public void Dispose() => rewardsConstructor.RemoveRewardsModifier(this);

    public IEnumerable<TokenAmountById> GetResultReward(string bundleName, IEnumerable<TokenAmountById> rewards)
    {
        var modifications = _balance.GetModificationsForBundle(bundleName);
        if (modifications.Count == 0 || !saves.LiveOpsActionsSave.WasMergeTutorialShown)
            return rewards;
        var replaced = modifications.SelectMany(modification => modification.TokensToReplace).ToHashSet();
        return [
            .. rewards.Where(reward => !replaced.Contains(reward.TokenId)),
            .. modifications.Select(modification => new TokenAmountById((int)TokenId.Merge, modification.Amount))];
    }
}
