/*
 * Sends a glitter over the field, one wave of slots after another. Initialize has to run first: it
 * builds the waves for the current session, lists their slots as pending and creates the
 * ContentGlittingPlayer. Launch then starts ShowWavesEffect, which hands each slot to
 * PerformWaveLogicOnSlotContent and from there each content to Glitter. Derived players reuse
 * ShowWaves with their own action for a slot.
 */
using System.Collections;
using Orvat.DeveVudodad.Match3.Impl.Core.Items;

namespace Orvat.DeveVudodad.Match3.Impl.Core;

/// <summary>Lets the field glitter in waves.</summary>
public class SlotEffectPlayer : IEffect
{
    [Inject] protected Slots _slots = null!;
    [Authored] private bool _withDelay = true;
    [Authored] private float _delayBeforeStartFirstWaveInSecond = 0.2f;
    [Authored] private float _delayBeforeStartNextWaveInSecond = 0.2f;
    [Authored] protected WaveDirection _waveDirection = default;
    [Authored] protected WaveOptions _waveOptions = default;

    public bool WithDelay => _withDelay;

    public float DelayBeforeStartFirstWaveInSecond => _delayBeforeStartFirstWaveInSecond;

    public float DelayBeforeStartNextWaveInSecond => _delayBeforeStartNextWaveInSecond;

    public List<SlotWave.Wave> Waves { get; } = [];

    /// <summary>Slots whose glitter is not over.</summary>
    public List<SlotSettings> SlotSettingAnimations { get; } = [];

    /// <summary>Slots that have glittered.</summary>
    public List<Slot> AnimatedSlot { get; } = [];

    protected ContentGlittingPlayer? EffectPlayer { get; private set; }

    public override void Initialize()
    {
        base.Initialize();
        Waves.Clear();
        SlotSettingAnimations.Clear();
        AnimatedSlot.Clear();
        EffectPlayer = null;
        // Without a session there are no waves and no EffectPlayer, and Launch starts no routine.
        if (SessionInfoModule.CurrentSessionInfo is not { } session)
            return;
        Waves.AddRange(SlotWave.Wave.CalculateAll(session.Design.slots, _slots, session.Design.fieldSize, _waveDirection, _waveOptions));
        SlotSettingAnimations.AddRange(Waves.SelectMany(wave => wave.Slots).OfType<SlotSettings>());
        EffectPlayer = new ContentGlittingPlayer(session);
    }

    public override void Launch()
    {
        base.Launch();
        if (EffectPlayer is null)
            Log.Warning("EffectPlayer is null");
        else
            StartRoutine(ShowWavesEffect());
    }

    /// <summary>
    /// Both halves are needed: a slot with several contents leaves the list with the first that
    /// ends, while EffectPlayer still counts the others.
    /// </summary>
    public override bool IsComplete() => EffectPlayer is { IsComplete: true } && SlotSettingAnimations.Count == 0;

    protected IEnumerator ShowWavesEffect()
    {
        if (_withDelay)
            yield return new WaitSeconds(_delayBeforeStartFirstWaveInSecond);
        yield return ShowWaves(PerformWaveLogicOnSlotContent);
        Complete();
    }

    protected IEnumerator ShowWaves(Action<SlotSettings> performOnSlot)
    {
        // Forgets what glittered in the pass before. Within a pass, a content that is met again is
        // passed over.
        EffectPlayer?.InitWave();
        foreach (var wave in Waves)
        {
            foreach (var slot in wave.Slots)
                if (slot is not null)
                    performOnSlot(slot);
            // Without delay nothing is awaited here, and all waves start in one go.
            if (_withDelay)
                yield return new WaitSeconds(_delayBeforeStartNextWaveInSecond);
        }
    }

    protected virtual void PerformWaveLogicOnSlotContent(SlotSettings slotSettings)
    {
        // Loops over a copy, so that contents may change while they start to glitter. A slot that
        // is missing or empty has no callback to wait for and must leave the list here, or
        // IsComplete would stay false.
        if (_slots.TryGetSlot(slotSettings.position, out var slot) && slot.GetContent() is { Count: > 0 } contents)
            foreach (var content in contents.ToArray())
                Glitter(content, slotSettings, slot);
        else
            SlotSettingAnimations.Remove(slotSettings);
    }

    /// <summary>
    /// The callback also runs, at once, for a content that is passed over. A slot with two contents
    /// therefore enters AnimatedSlot twice, while the second Remove finds nothing.
    /// </summary>
    protected void Glitter(BaseSlotContent content, SlotSettings slotSettings, Slot slot) =>
        EffectPlayer?.ProcessContentGlitting(content, () =>
        {
            SlotSettingAnimations.Remove(slotSettings);
            AnimatedSlot.Add(slot);
        });
}
