using Orvat.DeveVudodad.Sound;

namespace Orvat.Framework.Gui.Impl;

/// <summary>Whoever closes the window around it with a tap beside hears what its cross sounds like.</summary>
public sealed class OuterTapSound : FrameworkBehaviour<ISound>
{
    [Authored] private ISoundData? _sound = null;

    [Inject] private ISound _soundPlayer = null!;

    private OuterTapFocus? _focus;

    protected override void OnEnable()
    {
        _focus = SceneObject.GetComponentInParents<OuterTapFocus>();
        _focus?.OnOuterTapClosed += Play;
    }

    protected override void OnDisable() => _focus?.OnOuterTapClosed -= Play;

    private void Play()
    {
        // One that only just comes may stay.
        if (_focus!.GetComponent<IViewStateHolder>()?.State.CurrentValue is ViewState.Showing or ViewState.Visible)
            return;
        // Another tap finds it on its way out.
        _focus.OnOuterTapClosed -= Play;
        _soundPlayer.PlaySound(_sound);
    }
}
