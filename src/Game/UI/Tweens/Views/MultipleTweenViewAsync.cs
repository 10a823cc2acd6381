using Engine.UI;
using Orvat.Framework.Gui;

namespace Orvat.Framework.OrvatTween.Impl;

/// <summary>Shows and hides several views together, and keeps the layout around them right while they move.</summary>
public class MultipleTweenViewAsync : AbstractViewAsync
{
    [Authored] private AbstractViewAsync[] _views = [];
    [Authored] private bool _isNeedUpdateLayout = false;
    [Authored] private LayoutGroup? _layoutGroup = null;

    private CancellationTokenSource _cts = new();
    private bool _isCtsDisposed;

    public override ValueTask Show() => Move(ViewState.Showing, ViewState.Visible, view => view.Show());

    public override ValueTask Hide() => Move(ViewState.Hiding, ViewState.Invisible, view => view.Hide());

    public override void ShowForce()
    {
        foreach (var view in _views)
            view.ShowForce();
    }

    public override void HideForce()
    {
        foreach (var view in _views)
            view.HideForce();
    }

    /// <summary>Marks the layout for a rebuild each frame until <see cref="CancelToken"/> ends it.</summary>
    public async ValueTask UpdateLayout()
    {
        var cancellation = _cts.Token;
        while (_layoutGroup.Exists() && !cancellation.IsCancellationRequested)
        {
            Layout.MarkForRebuild((RectTransform)_layoutGroup.Transform);
            await Wait.NextUpdate(cancellation).Quietly();
        }
    }

    public void CancelToken(bool needCreateNewCtsAfterCancel)
    {
        if (!_isCtsDisposed)
        {
            _cts.Cancel();
            _cts.Dispose();
            _isCtsDisposed = true;
        }
        if (!needCreateNewCtsAfterCancel)
            return;
        _cts = new CancellationTokenSource();
        _isCtsDisposed = false;
    }

    protected override void OnDestroy() => CancelToken(false);

    private async ValueTask Move(ViewState during, ViewState after, Func<AbstractViewAsync, ValueTask> move)
    {
        State = during;
        if (_isNeedUpdateLayout)
            UpdateLayout().Forget();
        // All start before the first is awaited.
        foreach (var movement in Array.ConvertAll(_views, view => move(view)))
            await movement;
        if (IsDestroyed)
            return;
        State = after;
        CancelToken(true);
    }
}
