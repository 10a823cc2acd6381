using System.Collections;
using Orvat.DeveVudodad.Sound;
using Orvat.Framework.Sound.Impl;

namespace Orvat.Framework.Gui.Impl;

/// <summary>Lets the view beside it be heard as it comes and goes, and gives it music while it is there.</summary>
public sealed class ViewSoundPlayer : FrameworkBehaviour<ISound>
{
    [Inject] private ISound _soundPlayer = null!;

    /// <summary>The one beside the player where none is set.</summary>
    [Authored] private IView? _view = null;
    [Authored] private List<ViewSound> _showingSoundData = [];
    [Authored] private List<ViewSound> _visibleSoundData = [];
    [Authored] private List<ViewSound> _hidingSoundData = [];
    [Authored] private MusicData? _musicData = null;
    [Authored] private bool _needStopShowingSoundOnHide = false;

    private ViewState? _state;

    protected override void OnEnable()
    {
        _view ??= GetComponent<IView>();
        _state = null;
    }

    protected override void OnUpdate()
    {
        if (_view is not IViewStateHolder { State.CurrentValue: var state } || state == _state)
            return;
        _state = state;
        OnStateChanged(state);
    }

    private void OnStateChanged(ViewState state)
    {
        switch (state)
        {
            case ViewState.Showing:
                Play(_showingSoundData);
                _soundPlayer.PlayMusic(_musicData);
                break;
            case ViewState.Visible:
                Play(_visibleSoundData);
                break;
            case ViewState.Hiding:
                if (_needStopShowingSoundOnHide)
                    foreach (var sound in _showingSoundData)
                        _soundPlayer.StopSound(sound.ViewSoundData, useFade: true);
                Play(_hidingSoundData);
                _soundPlayer.StopMusic(_musicData);
                break;
        }
    }

    private void Play(List<ViewSound> sounds)
    {
        foreach (var sound in sounds)
            StartRoutine(PlayDelayed(sound));
    }

    private IEnumerator PlayDelayed(ViewSound sound)
    {
        if (sound.SoundDelay > 0)
            yield return new WaitSeconds(sound.SoundDelay);
        _soundPlayer.PlaySound(sound.ViewSoundData);
    }
}
