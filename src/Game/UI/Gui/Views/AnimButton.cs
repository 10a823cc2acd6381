using Engine.UI;
using Orvat.Framework.OrvatTween;

namespace Orvat.Framework.Gui.Impl;

/// <summary>Plays an animation when the button beside it is tapped, and lets no further tap through until it is over.</summary>
public sealed class AnimButton : Component, IResponseButton
{
    [Authored] private ITweenSequenceData? _tweenClip = null;
    [Authored] private Transform? _transform = null;

    private Button _button = null!;

    public event Action? ResponseStarted;

    public event Action? ResponseFinished;

    public bool ResponseState
    {
        get => _button.Interactable;
        set => _button.Interactable = value;
    }

    protected override void OnWake()
    {
        _button = SceneObject.RequireComponent<Button>();
        _button.Clicked += Respond;
    }

    protected override void OnDestroy() => _button.Clicked -= Respond;

    private void Respond()
    {
        _button.Enabled = false;
        ResponseStarted?.Invoke();
        if (_tweenClip is null)
            Finish();
        else
            _tweenClip.CreateTweenSequence(_transform ?? Transform).OnComplete(Finish).Play(0);
    }

    private void Finish()
    {
        ResponseFinished?.Invoke();
        _button.Enabled = true;
    }
}
