/*
 * Connects a toggle with a switch of the sound module. Subclasses supply the state through IsHeard
 * and change it through Flip. The toggle is set from the module while nobody listens, and only
 * then does OnEnable subscribe, so a change that arrives flips the module, fires the save signal
 * and is counted.
 */
using Engine.UI;
using Orvat.DeveVudodad.Sound;
using Orvat.Framework;
using Orvat.Framework.Gui.Impl;
using Orvat.Framework.Settings;

namespace Orvat.HollinOfUsko.Settings;

/// <summary>Lets the toggle beside it flip one of the player's switches, which the device remembers.</summary>
public abstract class SettingsSwitchButton : FrameworkBehaviour<ISound>
{
    [Inject] private SignalBus _signalBus = null!;

    /// <summary>The toggle is on while nothing is heard.</summary>
    [Authored] private bool _inverseIsOn = true;
    [Authored] private ToggleSwapObjects? _toggleSwapObjects = null;

    private Toggle _toggle = null!;

    public bool IsOn => !_toggle.IsOn;

    /// <summary>How often the switch was changed.</summary>
    public int PressCount { get; private set; }

    [Inject]
    protected ISound SoundModule { get; private set; } = null!;

    protected abstract bool IsHeard { get; }

    protected abstract void Flip();

    protected override void OnWake()
    {
        base.OnWake();
        _toggle = SceneObject.RequireComponent<Toggle>();
        // With _inverseIsOn set, heard music gives true != true, so the toggle is off, and silence
        // turns it on. Without it the toggle equals IsHeard.
        _toggle.IsOn = IsHeard != _inverseIsOn;
    }

    protected override void OnEnable()
    {
        // The switch may have changed elsewhere while this was disabled, so the toggle is matched
        // again.
        _toggle.SetWithoutNotice(IsHeard != _inverseIsOn);
        _toggleSwapObjects?.UpdateView();
        _toggle.Changed += OnValueChanged;
    }

    protected override void OnDisable() => _toggle.Changed -= OnValueChanged;

    private void OnValueChanged(bool isOn)
    {
        // Flips whatever the module holds and ignores isOn, which relies on the toggle being in
        // step. It comes before the signal so that the new state is saved.
        Flip();
        _signalBus.Fire(new SaveSettingsSignal());
        PressCount++;
    }
}

public sealed class SettingsMusicButton : SettingsSwitchButton
{
    protected override bool IsHeard => SoundModule.IsMusicEnabled.CurrentValue;

    protected override void Flip() => SoundModule.ToggleMusic();
}

public sealed class SettingsSoundButton : SettingsSwitchButton
{
    protected override bool IsHeard => SoundModule.IsSoundEnabled.CurrentValue;

    protected override void Flip() => SoundModule.ToggleSound();
}
