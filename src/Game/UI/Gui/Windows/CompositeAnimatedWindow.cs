using Engine.UI;
using R3;

namespace Orvat.Framework.Gui.Impl;

/// <summary>
/// A window of parts that come and go in their own ways, all at the same time. What begins ends what was under way:
/// a window that is shown again while it hides stays.
/// </summary>
public class CompositeAnimatedWindow : FrameworkBehaviour<IGui>, ITrackingOpenProcessView
{
    private readonly ReactiveProperty<ViewState> _state = new();

    [Authored] private Button? _extraCloseButton = null;
    [Authored] private bool _dontCloseUntilVisible = false;
    [Authored] private bool _waitForAllShowAnimations = true;
    [Authored] private bool _waitForAllHideAnimations = false;

    /// <summary>For a window that only passes by.</summary>
    [Authored] private bool _showHideAnimationJustAfrerShowAnimations = false;
    [Authored] private IAnimatedView[] _animatedViews = [];

    private bool _isInitialized;

    public event Action? OnOpenProcessStarted;

    public event Action? OnOpenProcessFinished;

    public virtual ReadOnlyReactiveProperty<ViewState> State => _state;

    [Authored]
    public Button? CloseButton { get; private set; }

    public IAnimatedView[] AnimatedViews
    {
        get => _animatedViews;
        set => _animatedViews = value;
    }

    public bool WaitForAllHideAnimations
    {
        get => _waitForAllHideAnimations;
        set => _waitForAllHideAnimations = value;
    }

    /// <summary>Of the showing or hiding that is under way.</summary>
    public CancellationTokenSource? CancellationTokenSource { get; private set; }

    public virtual void Init(ViewState state)
    {
        _isInitialized = true;
        this.Begin(_state, state, InstantView, HideAtOnce);
    }

    public virtual void Show()
    {
        if (_state.Value is ViewState.Invisible or ViewState.Hiding)
            StartShowProcess(BeginProcess()).Forget();
    }

    /// <summary>A call that the window may not follow yet is forgotten: whoever needs the end asks again.</summary>
    public virtual void Hide()
    {
        if (!_isInitialized)
            Log.Warning("This view can't be hid because state is null!");
        else if (_state.Value == ViewState.Visible || (_state.Value == ViewState.Showing && !_dontCloseUntilVisible))
            StartHideProcess(BeginProcess()).Forget();
    }

    protected override void OnEnable()
    {
        if (CloseButton is not null)
            CloseButton.Clicked += OnCloseButtonClickHandler;
        if (_extraCloseButton is not null)
            _extraCloseButton.Clicked += OnCloseButtonClickHandler;
    }

    protected override void OnDisable()
    {
        if (CloseButton is not null)
            CloseButton.Clicked -= OnCloseButtonClickHandler;
        if (_extraCloseButton is not null)
            _extraCloseButton.Clicked -= OnCloseButtonClickHandler;
    }

    protected override void OnDestroy() => CancelActiveProcess();

    protected virtual void OnCloseButtonClickHandler() => Hide();

    protected virtual async ValueTask StartHideProcess(CancellationToken cancellationToken)
    {
        _state.Value = ViewState.Hiding;
        if (await Animate(view => view.Hide(), _waitForAllHideAnimations, cancellationToken) && _state.Value == ViewState.Hiding)
            HideAtOnce();
    }

    private async ValueTask StartShowProcess(CancellationToken cancellationToken)
    {
        OnOpenProcessStarted?.Invoke();
        SceneObject.SetActive(true);
        _state.Value = ViewState.Showing;
        if (!await Animate(view => view.Show(), _waitForAllShowAnimations, cancellationToken))
            return;
        if (_showHideAnimationJustAfrerShowAnimations && _animatedViews.Length > 0)
            await StartHideProcess(cancellationToken);
        if (cancellationToken.IsCancellationRequested)
            return;
        // One that only passed by is gone already.
        if (_state.Value == ViewState.Showing)
            _state.Value = ViewState.Visible;
        OnOpenProcessFinished?.Invoke();
    }

    /// <summary>Starts all parts before it waits for all of them or for the first; false when another process took over meanwhile.</summary>
    private async ValueTask<bool> Animate(Func<IAnimatedView, ValueTask> animate, bool waitForAll, CancellationToken cancellationToken)
    {
        if (_animatedViews.Length == 0)
            return true;
        var animations = Array.ConvertAll(_animatedViews, view => animate(view).AsTask());
        try
        {
            await (waitForAll ? Task.WhenAll(animations) : Task.WhenAny(animations)).WaitAsync(cancellationToken);
        }
        catch (OperationCanceledException)
        {
            // A part that was called off has said all it can.
        }
        return !cancellationToken.IsCancellationRequested;
    }

    private CancellationToken BeginProcess()
    {
        CancelActiveProcess();
        CancellationTokenSource = new CancellationTokenSource();
        return CancellationTokenSource.Token;
    }

    private void CancelActiveProcess()
    {
        var active = CancellationTokenSource;
        CancellationTokenSource = null;
        active?.Cancel();
        active?.Dispose();
    }

    private void HideAtOnce()
    {
        SceneObject.SetActive(false);
        _state.Value = ViewState.Invisible;
    }

    private void InstantView()
    {
        CancelActiveProcess();
        SceneObject.SetActive(true);
        _state.Value = ViewState.Showing;
        foreach (var view in _animatedViews)
            view.InstantShow();
        _state.Value = ViewState.Visible;
    }
}

/// <summary>Cannot be hidden while somebody needs it.</summary>
public class CompositeAnimatedWindowWithHideBlocker : CompositeAnimatedWindow
{
    public bool IsHideBlocked { get; set; }

    public override void Hide()
    {
        if (!IsHideBlocked)
            base.Hide();
    }
}
