using Orvat.DeveVudodad.LevelsChart;
using Orvat.DeveVudodad.Match3;
using Orvat.DeveVudodad.LevelsChart.Impl;

namespace Orvat.HollinOfUsko.Match3.Impl;

/// <summary>Finds what there is to be said about the player's level.</summary>
public sealed class CurrentMechanicTutorial(IMatch3Module match3Module, ILevelsChart levelsChart, MechanicUniversalTutorialsConfig config)
{
    public MechanicTutorialData? Find() => FindLevel() is { } level ? config.GetMechanicTutorialData(level) : null;

    /// <summary>Pieces whose lesson is over are known, with all that they do.</summary>
    public IEnumerable<MechanicTutorialData> FindUses() =>
        FindLevel() is { } level ? config.MechanicTutorials.Where(tutorial => tutorial.UseLocalizationKey.Length > 0 && tutorial.GameStage >= level) : [];

    /// <summary>
    /// Lessons belong to levels by their numbers. While some of these are not dealt out yet, the player's way is ahead of them; after the last
    /// level the first ones come again, and teach nothing new.
    /// </summary>
    private int? FindLevel()
    {
        var stage = levelsChart.MainGameStage.CurrentValue;
        var level = LevelDataFromNameProvider.GetLevelNumber(match3Module.CurrentLevelId, stage);
        return level < stage ? null : level;
    }
}
