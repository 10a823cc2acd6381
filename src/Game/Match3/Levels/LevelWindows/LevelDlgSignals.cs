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

/// <summary>The player was asked whether to leave a running level, and has answered.</summary>
public sealed record OnLevelExitDlgSignal : LevelDlgSignal;

/// <summary>The player has left the window that sells further moves.</summary>
public sealed record OnLevelFailDlgSignal : LevelDlgSignal
{
    /// <summary>The offer that the window showed beside the moves; empty for none.</summary>
    public string HotOfferType { get; set; } = "";

    /// <summary>How far the player went towards giving up: 1 to 3.</summary>
    public int ExitTry { get; set; }

    public int AttemptNumber { get; set; }

    /// <summary>How often the level went on already.</summary>
    public int BuyExtra { get; set; }

    /// <summary>The moves that were on offer, or were bought.</summary>
    public int ExtraStep { get; set; }
}
