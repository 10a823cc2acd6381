/*
 * Forms the base for effects that run over the slots in waves. Authored delays, direction and
 * options describe the waves, while three lists hold the waves, the slot settings and the animated
 * slots. PerformWaveLogicOnSlotContent is the virtual step through which a subclass can change
 * what happens to one slot.
 */
using System.Collections;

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

    /// <summary>
    /// Only the reference is read-only: callers can add to or clear this list and the two below,
    /// and whoever holds one sees the change.
    /// </summary>
    public List<SlotWave.Wave> Waves { get; } = [];

    public List<SlotSettings> SlotSettingAnimations { get; } = [];

    public List<Slot> AnimatedSlot { get; } = [];

    /// <summary>
    /// May be null, and only SlotEffectPlayer itself can assign it, so subclasses have to allow for
    /// a missing player.
    /// </summary>
    protected ContentGlittingPlayer? EffectPlayer { get; private set; }

    public override void Initialize() => throw new NotImplementedException();

    public override void Launch() => throw new NotImplementedException();

    public override bool IsComplete() => throw new NotImplementedException();

    protected IEnumerator ShowWavesEffect() => throw new NotImplementedException();

    protected virtual void PerformWaveLogicOnSlotContent(SlotSettings slotSettings) => throw new NotImplementedException();
}
