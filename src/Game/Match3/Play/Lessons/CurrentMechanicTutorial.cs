using Orvat.DeveVudodad.LevelsChart;
using Orvat.DeveVudodad.Match3;
using Orvat.DeveVudodad.LevelsChart.Impl;

namespace Orvat.HollinOfUsko.Match3.Impl;

/// <summary>Finds what there is to be said about the player's level.</summary>
public sealed class CurrentMechanicTutorial(IMatch3Module match3Module, ILevelsChart levelsChart, MechanicUniversalTutorialsConfig config)
{
    /// <summary>
    /// Lessons belong to levels by their numbers. While some of these are not dealt out yet, the player's way is ahead of them; after the last
    /// level the first ones come again, and teach nothing new.
    /// </summary>
    public MechanicTutorialData? Find()
    {
        var stage = levelsChart.MainGameStage.CurrentValue;
        var level = LevelDataFromNameProvider.GetLevelNumber(match3Module.CurrentLevelId, stage);
        return level < stage ? null : config.GetMechanicTutorialData(level);
    }
}
