using Engine.UI;
using Orvat.Framework;

namespace Orvat.HollinOfUsko.Match3.Impl;

/// <summary>Tells what the won level has paid, if it paid anything.</summary>
public sealed class LevelCoinsLabel : FrameworkBehaviour<Match3RewardTransactionMaker>
{
    [Inject] private Match3RewardTransactionMaker _reward = null!;
    [Authored] private Text _label = null!;

    protected override void OnStart()
    {
        _label.Value = $"+{_reward.PaidCoins}";
        SceneObject.SetActive(_reward.PaidCoins > 0, "the level paid no coins");
    }
}
