using Orvat.DeveVudodad.LevelsChart;
using Orvat.DeveVudodad.LevelsChart.Impl;
using Orvat.DeveVudodad.Match3;

namespace Orvat.HollinOfUsko.Match3.Impl;

/// <summary>Finds what there is to be said about the player's level.</summary>
public sealed class CurrentMechanicTutorial(IMatch3Module match3Module, ILevelsChart levelsChart, MechanicUniversalTutorialsConfig config)
{
    private int? _unreadLevel;

    /// <summary>
    /// The number to which lessons belong; none where there is nothing to teach. While some numbers are not dealt out yet, the player's way is
    /// ahead of them; after the last level the first ones come again.
    /// </summary>
    public int? Level
    {
        get
        {
            var stage = levelsChart.MainGameStage.CurrentValue;
            var level = LevelDataFromNameProvider.GetLevelNumber(match3Module.CurrentLevelId, stage);
            return level < stage ? null : level;
        }
    }

    /// <summary>The player made a move before the words could be read.</summary>
    public bool IsUnread
    {
        get => Find() is not null && _unreadLevel == Level;
        set => _unreadLevel = value ? Level : null;
    }

    public MechanicTutorialData? Find() => Level is { } level ? config.GetMechanicTutorialData(level) : null;
}
