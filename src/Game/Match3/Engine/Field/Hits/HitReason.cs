namespace Orvat.DeveVudodad.Match3.Impl.Core.Items;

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
