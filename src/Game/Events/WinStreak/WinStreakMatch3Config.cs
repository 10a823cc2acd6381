/*
 * Answers by the stage of the streak which effect opens a board, which chips it gets and which
 * effect brings each chip. The lookups need no order, but GetFlyEffectByBonus compares with the
 * chips authored here, such as those that GetBombsByWinStreakProgress returns. A missing entry for
 * an effect is logged and gives null; a stage without chips gives an empty list in silence.
 */
using Orvat.DeveVudodad.Match3.Impl.Core;
using Orvat.DeveVudodad.Match3.Impl.Core.Items.Chips;
using Orvat.Framework.Assets;
using Orvat.HollinOfUsko.Match3.Impl;

namespace Orvat.HollinOfUsko.WinStreak.Impl;

/// <summary>What a row of wins puts on the next board, and how it comes there.</summary>
public sealed class WinStreakMatch3Config : DataAsset
{
    /// <summary>What is seen first, by the stage.</summary>
    [Authored] private List<AssetReference<SceneObject>> _alternativeForwardEffectsByWinStreakProgressForBCohort = [];
    /// <summary>
    /// The first entry that matches is taken, so a second one for the same stage would not be used.
    /// </summary>
    [Authored] private List<BombsByProgress> _bombsByWinStreakProgress = [];
    [Authored] private List<FlyEffectByBonus> _bonusesFlyEffects = [];
    [Authored] private NodeEffect? _megaPinwheelFlyEffect = null;

    public float FlyEffectsDelay { get; set; }

    public float DelayBetweenFlyEffectAndSpawn { get; set; }

    public float DelayBetweenBonusesSpawn { get; set; }

    /// <summary>
    /// The stage is the index, so the list needs an entry for 0 too. With four entries 0 to 3 are
    /// found, and 4 is logged and gives null.
    /// </summary>
    public IAssetReference<SceneObject>? GetEffectByWinStreakProgress(int progress)
    {
        if (progress >= 0 && progress < _alternativeForwardEffectsByWinStreakProgressForBCohort.Count)
            return _alternativeForwardEffectsByWinStreakProgressForBCohort[progress];
        Log.Exception(new ArgumentOutOfRangeException(nameof(progress), progress, "There is no effect for this stage of the win streak"));
        return null;
    }

    /// <summary>Draws one of the stage's variants, anew each time.</summary>
    public List<BaseChip> GetBombsByWinStreakProgress(int progress) =>
        _bombsByWinStreakProgress.Find(bombs => bombs.Progress == progress) is { BombsVariants: { Count: > 0 } variants } ? [.. GetRandomBombsVariant(variants).Bombs] : [];

    /// <summary>
    /// The chip needs an entry even where the mega pinwheel's effect takes its place, because the
    /// lookup comes first. An effect left unset gives null without a log.
    /// </summary>
    public NodeEffect? GetFlyEffectByBonus(BaseChip bonus, bool isMegaPinwheelEnabled)
    {
        if (_bonusesFlyEffects.Find(effect => effect.Bonus == bonus) is { } found)
            return bonus is UskoRainbowBall && isMegaPinwheelEnabled ? _megaPinwheelFlyEffect : found.FlyEffect;
        Log.Exception(new ArgumentException($"#WinStreakRewardsConfig#Chip \"{bonus.SceneObject.Name}\" does nit contain in _bonusesFlyEffects"));
        return null;
    }

    /// <summary>
    /// Needs at least one variant, which the pattern in GetBombsByWinStreakProgress ensures.
    /// </summary>
    private static BombsVariant GetRandomBombsVariant(List<BombsVariant> variants) => variants[Randomness.Game.Next(variants.Count)];

    public sealed record BombsByProgress
    {
        public int Progress { get; init; }

        public List<BombsVariant> BombsVariants { get; init; } = [];
    }

    public sealed record BombsVariant
    {
        public List<BaseChip> Bombs { get; init; } = [];
    }

    public sealed record FlyEffectByBonus
    {
        public BaseChip? Bonus { get; init; }

        public NodeEffect? FlyEffect { get; init; }
    }
}
