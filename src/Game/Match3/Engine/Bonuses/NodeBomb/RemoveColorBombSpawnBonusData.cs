/*
 * Holds the authored settings for one bonus mixed with the colour bomb: the bonus, its replacement
 * effect and pattern, and its delays. Only the pattern check is computed, from the bonus itself.
 */
using Orvat.DeveVudodad.Match3.Impl.Core.BlowPatterns;
using Orvat.DeveVudodad.Match3.Impl.Core.Items.Chips;

namespace Orvat.DeveVudodad.Match3.Impl.Core.Items.Bombs;

/// <summary>What the colour bomb does with a bonus that it was mixed with.</summary>
public sealed class RemoveColorBombSpawnBonusData
{
    [Authored] public BaseChip? Bonus = null;
    [Authored] public bool NeedExplodeInstantly = false;
    [Authored] public bool NeedOverrideExplosionEffect = false;
    [Authored] public IEffect? ExplosionEffectOverride = null;
    [Authored] public bool NeedOverrideBlowPattern = false;
    [Authored] public BlowPattern? BlowPatternOverride = null;
    [Authored] public bool IsMegaPinwheelExplodeBonusesTwoTimes = false;
    [Authored] public float SecondBonusesRespawnDelay = 0;
    [Authored] public float SecondBonusesExplosionDelay = 0;

    /// <summary>
    /// Tests the bonus's runtime type, so a null bonus gives false; the authored pattern override
    /// plays no part.
    /// </summary>
    public bool IsBlowPatternBonus => Bonus is IBlowPatternProvider;
}
