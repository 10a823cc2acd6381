using Engine.UI;
using Orvat.DeveVudodad.Sound;

namespace Orvat.Framework.Sound.Impl;

/// <summary>Lets the button beside it be heard.</summary>
public sealed class ButtonSound : FrameworkBehaviour<ISound>
{
    [Authored] private SoundData? _sound = null;

    [Inject] private ISound _soundPlayer = null!;

    private Button _button = null!;

    protected override void OnWake()
    {
        _button = SceneObject.RequireComponent<Button>();
        base.OnWake();
    }

    protected override void OnEnable() => _button.Clicked += Play;

    protected override void OnDisable() => _button.Clicked -= Play;

    private void Play() => _soundPlayer.PlaySound(_sound);
}
