using Orvat.DeveVudodad.Match3;

namespace Orvat.DeveVudodad.LiveOps;

/// <summary>An event that pays something for each won level.</summary>
public interface IActionWithLevelReward
{
    SceneObject LevelRewardIcon { get; }

    int GetLevelRewardAmountByComplexity(LevelComplexity complexity);
}
