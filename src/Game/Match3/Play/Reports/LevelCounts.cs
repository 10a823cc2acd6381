using Orvat.DeveVudodad.Tokens;
using Orvat.Framework.Analytics;
using Orvat.Framework.Analytics.Impl;

namespace Orvat.HollinOfUsko.Match3.Impl;

/// <summary>What a player did in one level.</summary>
internal sealed class LevelCounts
{
    public double StartTime { get; } = GameTime.Unscaled.Now;

    public Dictionary<TokenId, int> Bought { get; } = [];

    public Dictionary<TokenId, int> Used { get; } = [];

    public HashSet<TokenId> TakenAlong { get; } = [];

    public BonusMixes Mixes { get; } = new();

    public BonusMixes Rainbows { get; } = new();

    /// <summary>Bought with money.</summary>
    public int Crystals { get; set; }

    public int Shuffles { get; set; }

    /// <summary>How often they turned to another window.</summary>
    public int Skips { get; set; }

    public int Seconds { get; set; }

    public bool IsOver { get; set; }

    /// <summary>None until it starts. What it sets off is not the player's doing.</summary>
    public int? MovesBeforeBlast { get; set; }

    public double? BlastStart { get; set; }

    public float BlastSeconds { get; set; }

    public FpsMeasurementObject? Fps { get; set; }

    public FpsData? FpsData { get; set; }
}
