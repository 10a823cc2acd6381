using Orvat.DeveVudodad.Match3;
using Orvat.Framework.Analytics;

namespace Orvat.HollinOfUsko.Match3.Impl;

/// <summary>How a window was left that stands between the player and the loss of a level.</summary>
public abstract record LevelDlgSignal
{
    public string Exit { get; set; } = "";

    /// <summary>The moves made so far.</summary>
    public int Step { get; set; }

    /// <summary>The coins collected so far.</summary>
    public int GetGold { get; set; }

    public string LevelId { get; set; } = "";

    /// <summary>The moves that the level begins with.</summary>
    public int StartingStep { get; set; }

    /// <summary>The seconds for which the window was open.</summary>
    public int StepTime { get; set; }

    public IReadOnlyList<TapData> TapInfo { get; set; } = [];

    public IReadOnlyList<TargetData> TargetInfo { get; set; } = [];

    /// <summary>The kind of play: "league", "side_quests" or "classic".</summary>
    public string Info { get; set; } = "";

    public string QuestStreakLevel { get; set; } = "";
}
