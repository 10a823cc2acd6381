/*
 * Keeps two states for a shell: the one it is heading for, set as soon as a switch starts, and the
 * one that counts for hits and level data, set after a delay. SwitchState picks its direction from
 * the first; TurnOn and TurnOff play sound and view at once, and Switch then waits, sets the
 * second and tells the scene.
 */
using Orvat.DeveVudodad.Match3.Impl;
using Orvat.DeveVudodad.Match3.Impl.Core;
using Orvat.DeveVudodad.Match3.Impl.Core.Items;
using Orvat.DeveVudodad.Sound;

namespace Orvat.HollinOfUsko.Match3.Impl;

/// <summary>A chip that opens and closes. While it is closed, only boosters and cannons reach it.</summary>
public sealed class UskoShell : Match3Chip, ITurnOffAble
{
    private const HitReason StrongReasons = HitReason.BoosterDamage | HitReason.Cannon;

    [Authored] private ISoundData? _turnOffSound = null;
    [Authored] private ISoundData? _turnOnSound = null;

    /// <summary>Seconds until a switch that is seen to begin counts.</summary>
    [Authored] private float _switchStateDelay = 0;

    /// <summary>
    /// Runs ahead of IsTurnedOn during the delay, since Switch sets it before the wait.
    /// </summary>
    private bool _isTurnedOnAfterLastSwitchStateComplete = true;
    private CancellationTokenSource _switchSateCancellationTokenSource = new();

    public bool IsTurnedOn { get; private set; } = true;

    public override void Initialize()
    {
        // OnKill cancels the old source for good, so a shell that is used again needs a new one.
        _switchSateCancellationTokenSource = new CancellationTokenSource();
        IsTurnedOn = _isTurnedOnAfterLastSwitchStateComplete = true;
        base.Initialize();
    }

    public override void OnSetupByContentInfo(Slot slot, SlotContentData info)
    {
        base.OnSetupByContentInfo(slot, info);
        // A missing parameter means open. Both states are set together, as no switch is under way
        // yet.
        IsTurnedOn = _isTurnedOnAfterLastSwitchStateComplete = !info.TryGetParameter(LevelItemAttributes.ACTIVE, out var active) || active.Bool;
    }

    public override SlotContentData GetSlotContentData(Slot fromSlot)
    {
        var data = base.GetSlotContentData(fromSlot);
        // During the delay this is still the old state.
        data[LevelItemAttributes.ACTIVE].Bool = IsTurnedOn;
        return data;
    }

    /// <summary>
    /// One strong flag among the reasons is enough to reach a closed shell.
    /// </summary>
    public override bool IsHitValid(HitInfo hit, Slot slot) => base.IsHitValid(hit, slot) && (IsTurnedOn || (hit.Reason & StrongReasons) != 0);

    /// <summary>A switch that has begun counts already, so that two at once leave the shell as it was.</summary>
    public void SwitchState()
    {
        if (_isTurnedOnAfterLastSwitchStateComplete)
            TurnOff();
        else
            TurnOn();
    }

    public void TurnOff()
    {
        SoundModule.PlaySound(_turnOffSound);
        View.OnViewTurnOff();
        Switch(isTurnedOn: false).Forget();
    }

    public void TurnOn()
    {
        SoundModule.PlaySound(_turnOnSound);
        View.OnViewTurnOn();
        Switch(isTurnedOn: true).Forget();
    }

    protected override void OnKill()
    {
        _switchSateCancellationTokenSource.Cancel();
        base.OnKill();
    }

    private async ValueTask Switch(bool isTurnedOn)
    {
        // Set before the first await, so a second call right after this one already turns the
        // other way.
        _isTurnedOnAfterLastSwitchStateComplete = isTurnedOn;
        await Wait.Seconds(_switchStateDelay, cancellation: _switchSateCancellationTokenSource.Token);
        IsTurnedOn = isTurnedOn;
        if (isTurnedOn)
            Match3SceneSubmodule.InvokeContentTurnOn(this);
        else
            Match3SceneSubmodule.InvokeContentTurnOff(ParentSlot!, this);
    }
}
