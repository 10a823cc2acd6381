/*
 * Shows a button that turns on music and sound, and removes it again. Its state goes from
 * Invisible through Showing to Visible in OnStart and OnShown, then to Hiding in Hide, which ends
 * by destroying the object. A press, the end of a cut scene or a caller from outside can start the
 * hiding. OnDestroy reports an offer that was never pressed to TapToSoundModule.
 */
using Engine.UI;
using Orvat.DeveVudodad.CutScenes;
using Orvat.Framework;
using Orvat.Framework.Gui;
using Orvat.Framework.OrvatTween;
using Orvat.Framework.Settings;
using Orvat.Framework.Sound.Impl;

namespace Orvat.HollinOfUsko.TapToSound.Impl;

/// <summary>Switches on music and sound.</summary>
public class TapToSoundButton : FrameworkBehaviour<TapToSoundModule>
{
    [Inject] private TapToSoundModule _module = null!;
    [Inject] private ISoundSettings _soundSettings = null!;
    [Inject] private ICutScenes _cutScenes = null!;
    [Inject] private SignalBus _signalBus = null!;

    /// <summary>Without them it comes and goes at once.</summary>
    [Authored] private ITweenSequenceData? _showTweenData = null;
    [Authored] private ITweenSequenceData? _hideTweenData = null;
    [Authored] private Transform _tweensTarget = null!;
    [Authored] private Button? _button = null;
    [Authored] private bool _hideOnCutSceneComplete = false;

    private ViewState _state = ViewState.Invisible;
    private bool _isPressed;
    /// <summary>
    /// Remembers a Hide that came while the button was still appearing.
    /// </summary>
    private bool _hidesOnceShown;

    public void Hide()
    {
        // The show animation is played to its end; OnShown then calls Hide again.
        if (_state == ViewState.Showing)
        {
            _hidesOnceShown = true;
            return;
        }
        if (_state == ViewState.Hiding)
            return;
        // Invisible means that OnStart hasn't run yet, so there is nothing to animate.
        if (_state == ViewState.Invisible || _hideTweenData is null)
        {
            SceneObject.Destroy();
            return;
        }
        _state = ViewState.Hiding;
        _hideTweenData.CreateTweenSequence(_tweensTarget).OnComplete(SceneObject.Destroy).Play(0);
    }

    protected override void OnStart()
    {
        _button ??= SceneObject.RequireComponent<Button>();
        _button.Clicked += Press;
        _cutScenes.OnCutSceneComplete += OnCutSceneComplete;
        if (_showTweenData is null)
        {
            _state = ViewState.Visible;
            return;
        }
        _state = ViewState.Showing;
        _showTweenData.CreateTweenSequence(_tweensTarget).OnComplete(OnShown).Play(0);
    }

    protected override void OnDestroy()
    {
        if (Container is null)
            return;
        _cutScenes.OnCutSceneComplete -= OnCutSceneComplete;
        // Counts as ignored however the object came to its end, be it by Hide or with its scene.
        if (!_isPressed)
            OnIgnored();
    }

    /// <summary>
    /// M3TapToSoundButton overrides this with nothing, which keeps its offers out of the count.
    /// </summary>
    protected virtual void OnIgnored() => _module.ProcessIgnoreTapToSoundButton();

    private void Press()
    {
        // Set before Hide, which may destroy the object, because OnDestroy reads it to tell a
        // press from an ignored offer.
        _isPressed = true;
        _soundSettings.IsMusicEnabled.Value = true;
        _soundSettings.IsSoundEnabled.Value = true;
        // Fired after both switches are set, so that whoever saves on it finds the new values.
        _signalBus.Fire(new SaveSettingsSignal());
        Hide();
    }

    private void OnShown()
    {
        // The state has to change before Hide is called; while it is Showing, Hide would only set
        // the flag again.
        _state = ViewState.Visible;
        if (_hidesOnceShown)
            Hide();
    }

    private void OnCutSceneComplete(ICutsceneData cutScene)
    {
        if (_hideOnCutSceneComplete)
            Hide();
    }
}
