using Engine.UI;
using Orvat.DeveVudodad.Sound;

namespace Orvat.Framework.Sound.Impl;

/// <summary>Lets the toggle beside it be heard, each way with a sound of its own.</summary>
public sealed class ToggleSound : FrameworkBehaviour<ISound>
{
    [Authored] private SoundData? _soundIsOn = null;
    [Authored] private SoundData? _soundIsOff = null;

    [Inject] private ISound _soundPlayer = null!;

    private Toggle _toggle = null!;

    protected override void OnWake()
    {
        _toggle = SceneObject.RequireComponent<Toggle>();
        base.OnWake();
    }

    protected override void OnStart() => _toggle.Changed += Play;

    protected override void OnDestroy() => _toggle.Changed -= Play;

    private void Play(bool isOn)
    {
        if (_soundIsOn is not null && _soundIsOff is not null)
            _soundPlayer.PlaySound(isOn ? _soundIsOn : _soundIsOff);
    }
}
