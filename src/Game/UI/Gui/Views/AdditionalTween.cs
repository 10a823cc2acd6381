using Orvat.Framework.OrvatTween;
using R3;

namespace Orvat.Framework.Gui.Impl;

/// <summary>Lets something else move while the view beside it is shown and hidden.</summary>
public sealed class AdditionalTween : Component
{
    [Authored] private ITweenSequenceData? _showAnimation = null;
    [Authored] private ITweenSequenceData? _hideAnimation = null;
    [Authored] private Transform? _transform = null;

    private ITweenSequence? _tweenSequence;
    private IDisposable? _subscription;

    protected override void OnStart()
    {
        if (_transform is null)
            Log.Error("Transform reference not set to an instance of an object");
        else if (_showAnimation is null)
            Log.Error("ShowAnimation reference not set to an instance of an object");
        else if (_hideAnimation is null)
            Log.Error("HideAnimation reference not set to an instance of an object");
        else
            _subscription = GetComponent<IViewStateHolder>()?.State.Subscribe(state => Follow(_transform, state));
    }

    protected override void OnDestroy()
    {
        _subscription?.Dispose();
        _tweenSequence?.Stop();
        _tweenSequence = null;
    }

    private void Follow(Transform target, ViewState state)
    {
        switch (state)
        {
            case ViewState.Invisible or ViewState.Visible:
                target.SceneObject.SetActive(state == ViewState.Visible);
                break;
            case ViewState.Showing:
                Play(_showAnimation!, target);
                break;
            case ViewState.Hiding:
                Play(_hideAnimation!, target);
                break;
        }
    }

    private void Play(ITweenSequenceData animation, Transform target)
    {
        _tweenSequence?.Stop();
        _tweenSequence = animation.CreateTweenSequence(target).OnComplete(() => _tweenSequence = null);
        _tweenSequence.Play(0);
    }
}
