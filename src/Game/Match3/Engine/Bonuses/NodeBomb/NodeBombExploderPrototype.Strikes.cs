/*
 * Sends one strike to each target and charges the target when its strike arrives. SendStrikes
 * spreads the starts over time and tells ExplodeAsync how long to wait; OnStrikeReach looks the
 * target up in _strikeEffectsTargets and passes it to Charge. Charge sorts the targets for the
 * hits that follow: those replaced by the partner's bonus go into _spawnedBombsTargets, those that
 * keep their chip into _chargedColorChipsTargets. ForgetStrikes cuts this off when the exploder is
 * killed.
 */
using Orvat.DeveVudodad.Match3.Impl.Core.Items.Chips;

namespace Orvat.DeveVudodad.Match3.Impl.Core.Items.Bombs;

/// <summary>The strikes that fly to the targets and charge them.</summary>
public partial class NodeBombExploderPrototype
{
    private readonly Dictionary<ItemColor, Gradient?> _rayTrailGradientsByColor = [];
    private readonly Dictionary<StrikeEffect, Slot> _strikeEffectsTargets = [];
    private readonly Dictionary<Slot, IEffect> _chargingEffects = [];

    /// <summary>Targets that keep their chip until it is hit.</summary>
    private readonly List<Slot> _chargedColorChipsTargets = [];

    /// <summary>In the order in which the colours first occur.</summary>
    private static List<List<Slot>> GroupByColor(List<Slot> targets) =>
        [.. targets.GroupBy(target => target.Color).Select(group => group.ToList())];

    /// <summary>Answers how long charging takes, and when the last strike at the first colour starts.</summary>
    private (float ChargeDuration, float FirstColorDelay) SendStrikes(List<Slot> targets)
    {
        if (targets.Count == 0)
            return (0, 0);
        var groups = GroupByColor(targets);
        // Further colours are reported but still struck, with the same extra delay as the second.
        if (groups.Count > 2)
            Log.Error("#NodeBombExploderPrototype# Targets has over 2 colors");
        var sent = 0;
        float latestStart = 0, firstColorDelay = 0;
        foreach (var group in groups)
        {
            SoundModule.PlaySound(IsMega ? _megaStrikeEffectSound : _strikeEffectSound);
            foreach (var target in group)
            {
                // The count runs on across colours. With 0.1 per strike, 0.5 for the second colour
                // and two targets of each, the delays are 0, 0.1, 0.7 and 0.8. If the strikes add
                // nothing of their own, the first colour ends at 0.1, and a life time of 1 with a
                // second hit stage of 0.3 gives a charge duration of 1.5.
                var delay = M3Settings.ChargeBonusStrikeEffectDelay * sent++ + (group == groups[0] ? 0 : _secondColorActivationDelay);
                latestStart = Math.Max(latestStart, delay + SendStrike(target, delay));
            }
            if (group == groups[0])
                firstColorDelay = latestStart;
        }
        return (latestStart + M3Settings.ChargeBonusStrikeEffectLifeTime - M3Settings.HitSecondStageDuration, firstColorDelay);
    }

    /// <summary>Answers the delay that the strike adds by itself.</summary>
    private float SendStrike(Slot target, float delay)
    {
        // Without a strike to fly, the target is charged at once.
        if (_strikeEffect is not { } template)
        {
            Charge(target);
            return 0;
        }
        var depth = template.Transform.Position.Z;
        var strike = Content.Emit(template);
        strike.Transform.Position = ExplodedSlot!.Transform.Position with { Z = depth };
        PaintTrail(strike, target.Chip);
        _playableEffects.Add(strike);
        strike.SetTarget(target.Transform.Position with { Z = depth });
        strike.Delay = delay;
        strike.LifeTime = M3Settings.ChargeBonusStrikeEffectLifeTime;
        strike.SceneObject.SetActive(false, "the strike has not begun to fly");
        // Entered and subscribed before Play, so that the arrival finds its target.
        _strikeEffectsTargets.Add(strike, target);
        strike.OnReach += OnStrikeReach;
        strike.Play();
        return strike.DelayBeforeStartResult;
    }

    private void PaintTrail(StrikeEffect strike, BaseChip? chip)
    {
        // A trail that cannot be painted is logged; the strike flies all the same.
        if (strike.TrailRenderer is not { } trail)
            Log.Error($"#NodeBombExploderPrototype# Effect {strike.SceneObject.Name} has no TrailRenderer");
        else if (chip?.Colored is not { } colored)
            trail.Gradient = _defaultRayTrailGradient;
        else if (_rayTrailGradientsByColor.TryGetValue(colored.Color, out var gradient))
            trail.Gradient = gradient;
        else
            Log.Error(
                $"#NodeBombExploderPrototype# Unable to get TrailRenderer gradient for chip {chip.SceneObject.Name} with color {colored.Color}");
    }

    /// <summary>A strike that ended without arriving is not waited for.</summary>
    private bool IsAnyStrikeInFlight()
    {
        // A strike that ended on the way keeps its entry until ForgetStrikes, so its state has to
        // be asked; else ExplodeAsync could wait for ever.
        foreach (var strike in _strikeEffectsTargets.Keys)
            if (strike is { IsDestroyed: false, IsKillInitedOnce: false })
                return true;
        return false;
    }

    private void OnStrikeReach(StrikeEffect strike)
    {
        strike.OnReach -= OnStrikeReach;
        _playableEffects.Remove(strike);
        if (_strikeEffectsTargets.Remove(strike, out var target))
            Charge(target);
    }

    private void Charge(Slot target)
    {
        if (target.Chip is not (null or IChargeable))
        {
            // Another content took the target's place, and the bomb has no business with it.
            target.RemoveDelayedHit(_hit);
            UnlockTarget(target);
            return;
        }
        Match3SceneSubmodule.InvokeNodeBombStartChargingSlot(this, target);
        // A target with a block keeps its chip and is charged for a normal hit, even when the
        // partner is a bonus.
        if (IsSecondChipBomb && target.Block is null)
        {
            // The reservation for the colour hit goes, as the chip is replaced here and SpawnBomb
            // reserves a hit with another reason. The chip must leave before the bonus takes its
            // slot.
            target.RemoveDelayedHit(_hit);
            _colorChipHitterWithSlotDetach.HitColorChipWithSlotDetach(
                target, new HitInfo(Rule.MatchDate, HitReason.Replacement, ExplodedSlot, ignoreLastMatchDate: true), true, true);
            SpawnBomb(target);
            _spawnedBombsTargets.Add(target);
            PlayChargingEffect(target, _chargeBonusEffect);
        }
        else
        {
            SoundModule.PlaySound(IsMega ? _megaChargeChipsSound : _chargeChipsSound);
            PlayChargingEffect(target, _chargeChipEffect);
            _chargedColorChipsTargets.Add(target);
        }
        target.PlayCharging();
    }

    private void PlayChargingEffect(Slot target, IEffect? template)
    {
        if (Content.EmitEffectAndPlay(template, target.Transform) is { } effect)
            _chargingEffects[target] = effect;
    }

    private void StopCharging(Slot target)
    {
        target.StopCharging();
        if (_chargingEffects.Remove(target, out var effect) && effect.Exists() && !effect.IsComplete())
            effect.Kill();
    }

    private void ForgetStrikes()
    {
        // A late arrival must not charge a slot for an exploder that is over.
        foreach (var strike in _strikeEffectsTargets.Keys)
            strike.OnReach -= OnStrikeReach;
        _strikeEffectsTargets.Clear();
        _playableEffects.Clear();
        // Walks a copy of the keys, because StopCharging takes them out of the dictionary.
        foreach (var target in _chargingEffects.Keys.ToArray())
            StopCharging(target);
    }
}
