namespace Orvat.HollinOfUsko.Match3.Impl;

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
