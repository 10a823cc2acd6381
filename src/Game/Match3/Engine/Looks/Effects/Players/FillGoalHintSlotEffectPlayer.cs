/*
 * Plays the authored hint effect on non-imaginary slots that lack what the fill goals ask for,
 * wave by wave. Initialize works out the waves and the template, and Launch starts
 * ShowWavesEffect, which passes the slots to Mark; SetGoals has to come before the waves reach the
 * slots. The end has two halves: _isComplete is set after the last wave, and _launchedEffects
 * empties as the single effects finish.
 */
using System.Collections;
using Orvat.DeveVudodad.Match3.Impl.Core.Features;
using Orvat.Framework.Assets;

namespace Orvat.DeveVudodad.Match3.Impl.Core;

/// <summary>Marks the slots that fill goals still need.</summary>
public sealed class FillGoalHintSlotEffectPlayer : IEffect
{
    private readonly HashSet<IEffect> _launchedEffects = [];
    [Inject] private Slots _slots = null!;
    [Inject] private IAssets _assets = null!;
    [Authored] private AssetReference<SceneObject> _slotHintEffect = null!;
    [Authored] private float _delayBeforeStartFirstWaveInSecond = 0.2f;
    [Authored] private float _delayBeforeStartNextWaveInSecond = 0.2f;
    [Authored] private WaveOptions _waveOptions = default;
    [Authored] private WaveDirection _waveDirection = default;
    private List<SlotWave.Wave> _waves = [];
    private List<FillGoal> _goals = [];
    private IEffect? _template;
    private bool _isComplete;

    public override void Initialize()
    {
        base.Initialize();
        _waves = SessionInfoModule.CurrentSessionInfo?.Design is { } design
            ? SlotWave.Wave.CalculateAll(design.slots, _slots, design.fieldSize, _waveDirection, _waveOptions)
            : [];
        _template = _assets.GetAsset(_slotHintEffect)?.GetComponent<IEffect>();
        _launchedEffects.Clear();
        _isComplete = false;
    }

    public override void Launch()
    {
        base.Launch();
        StartRoutine(ShowWavesEffect());
    }

    public override bool IsComplete() => _isComplete && _launchedEffects.Count == 0;

    /// <summary>
    /// The list is kept, not copied, and read anew for each slot. While it is empty no slot counts
    /// as filled, so the waves mark every slot that is not imaginary.
    /// </summary>
    public void SetGoals(List<FillGoal> goals) => _goals = goals;

    /// <summary>
    /// One content with the short name of some goal's target is enough; a goal without a target
    /// matches nothing.
    /// </summary>
    public bool IsSlotContainsFillGoalsItems(Slot? slot) =>
        slot.Exists() && slot.HasContent(content => _goals.Exists(goal => goal.Target is { } target && content.shortName == target.shortName));

    protected override void Complete()
    {
        _isComplete = true;
        base.Complete();
    }

    private IEnumerator ShowWavesEffect()
    {
        if (_delayBeforeStartFirstWaveInSecond > 0)
            yield return new WaitSeconds(_delayBeforeStartFirstWaveInSecond);
        foreach (var wave in _waves)
        {
            foreach (var settings in wave.Slots)
                if (settings is not null
                    && _slots.TryGetSlot(settings.position, out var slot)
                    && !slot.IsImaginary
                    && !IsSlotContainsFillGoalsItems(slot))
                    Mark(slot);
            // The wait follows the last wave too. A 9 by 9 field gives 18 waves, so with both
            // delays at 0.2 Complete comes after about 0.2 + 18 * 0.2 = 3.8 seconds.
            if (_delayBeforeStartNextWaveInSecond > 0)
                yield return new WaitSeconds(_delayBeforeStartNextWaveInSecond);
        }
        Complete();
    }

    private void Mark(Slot slot)
    {
        if (Content.EmitEffect(_template, Match3Field.SceneFolder, slot.Transform.Position) is not { } effect)
            return;
        // Entered before Play, so that an effect that ends within Play is still taken out by
        // Forget.
        _launchedEffects.Add(effect);
        effect.OnComplete += Forget;
        effect.Play();

        void Forget()
        {
            effect.OnComplete -= Forget;
            _launchedEffects.Remove(effect);
        }
    }
}
