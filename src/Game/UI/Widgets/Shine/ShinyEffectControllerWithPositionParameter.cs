using System.Collections;
using Orvat.Framework.Gui;

namespace Orvat.HollinOfUsko.Gui.Impl;

/// <summary>Lets several images shine one after another, from left to right.</summary>
public sealed class ShinyEffectControllerWithPositionParameter : ShinyEffectController
{
    /// <summary>Seconds for 1000 units of the way; below 0 all shine at once.</summary>
    [Authored] private float _delayBetweenTransform = 0;

    /// <summary>Whether the images begin anew each time the view appears.</summary>
    [Authored] private bool _updateTimeAfterViewIsShowing = false;
    [Authored] private AbstractViewAsync? _view = null;

    /// <summary>Whose place counts.</summary>
    [Authored]
    public RectTransform? PlacedTransform { get; set; }

    protected override void OnWake()
    {
        base.OnWake();
        if (_updateTimeAfterViewIsShowing && _view is not null)
            _view.OnStateChanged += OnViewStateChanged;
    }

    protected override void OnDestroy()
    {
        if (_view is not null)
            _view.OnStateChanged -= OnViewStateChanged;
    }

    protected override IEnumerator StartWithDelay(float delay)
    {
        yield return new WaitSeconds(delay);
        // Layouts have placed the images by then.
        yield return WaitFrameEnd.Instance;
        if (PlacedTransform is not null && _delayBetweenTransform >= 0)
            yield return new WaitSeconds(PlacedTransform.AnchoredPosition.X * _delayBetweenTransform / 1000);
        yield return Repeat();
    }

    private void OnViewStateChanged(ViewState state)
    {
        if (state == ViewState.Showing && IsRunning)
            Restart();
    }
}
