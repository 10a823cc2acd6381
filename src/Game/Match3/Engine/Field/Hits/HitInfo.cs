using Orvat.DeveVudodad.Match3.Impl.Core.Items.Bombs;

namespace Orvat.DeveVudodad.Match3.Impl.Core.Items;

/// <summary>One unit of damage on its way to a slot. Only the reason, the killer, the match date and the source tell hits apart.</summary>
public struct HitInfo(
    int matchDate, HitReason reason, Slot? killer = null, bool ignoreLastMatchDate = false, IExploder? exploder = null,
    Slot? centerCombination = null, int damageSourceId = 0) : IEquatable<HitInfo>
{
    public static HitInfo Empty => default;

    public HitReason Reason { get; init; } = reason;

    /// <summary>The slot the hit comes from.</summary>
    public Slot? Killer { get; init; } = killer;

    /// <summary>Hits of one date came at the same time.</summary>
    public int MatchDate { get; set; } = matchDate;

    public Slot? CenterCombination { get; set; } = centerCombination;

    public bool ShowScore { get; set; }

    /// <summary>Tells several sources of one date apart.</summary>
    public int DamageSourceId { get; set; } = damageSourceId;

    public IExploder? Exploder { get; init; } = exploder;

    /// <summary>The hit is never at the same time as another.</summary>
    public bool IgnoreLastMatchDate { private get; set; } = ignoreLastMatchDate;

    /// <summary>A match that the player did not swap for.</summary>
    public readonly bool IsAutoMatchHit => (Reason & HitReason.Matching) != 0 && (Reason & HitReason.SuccessSwap) == 0;

    public static bool operator ==(HitInfo a, HitInfo b) => a.Equals(b);

    public static bool operator !=(HitInfo a, HitInfo b) => !a.Equals(b);

    public readonly bool SameTime(HitInfo other) => !IgnoreLastMatchDate && !other.IgnoreLastMatchDate && MatchDate == other.MatchDate;

    /// <summary>One source hits a content only once at a time.</summary>
    public readonly bool IsValidHit(HitInfo lastContentHit) => !SameTime(lastContentHit) || DamageSourceId != lastContentHit.DamageSourceId;

    public readonly bool Equals(HitInfo other) =>
        Reason == other.Reason && Killer == other.Killer && MatchDate == other.MatchDate && DamageSourceId == other.DamageSourceId;

    public readonly override bool Equals(object? obj) => obj is HitInfo other && Equals(other);

    public readonly override int GetHashCode() => HashCode.Combine(Reason, Killer, MatchDate, DamageSourceId);

    public readonly override string ToString() =>
        $"Reason:{Reason}; Killer:{Killer}; MD:{MatchDate}; CenterCombination:{CenterCombination}; Ignore:{IgnoreLastMatchDate}";
}

/// <summary>Why a slot is hit. The final blast also counts as a match and as a booster.</summary>
[Flags]
public enum HitReason
{
    Unknown = 0,
    Matching = 1,
    BombExplosion = 2,
    Reaction = 4,
    BoosterDamage = 8,
    FinalBlast = 9,
    BombDirectionExplosion = 16,
    BombFieldExplosion = 32,
    AbsoluteExplosion = 64,
    Near = 128,
    Replacement = 256,
    Tap = 1024,
    Mix = 2048,
    BonusActivationByRemoveColorBomb = 4096,
    SelfDestruction = 8192,
    SuccessSwap = 16384,
    Cannon = 32768,
    SunArtifact = 65536,
}
