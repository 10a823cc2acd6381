using Engine.Reactive;
using Engine.UI;
using Orvat.DeveVudodad.LiveOps;
using Orvat.DeveVudodad.LiveOps.Impl;
using Orvat.DeveVudodad.Match3.Impl.Core;
using Orvat.Framework;
using Orvat.Framework.Gui;
using Orvat.Framework.Localization;
using R3;

namespace Orvat.DeveVudodad.Tournaments.Impl;

/// <summary>The window of a contest, for those who look at how it was used.</summary>
public interface ITournamentWindow
{
    event Action? OnShowRewards;

    /// <summary>Time was up when it opened.</summary>
    bool IsComplete { get; }
}

/// <summary>The window of a contest: leads to the next level, and once time is up to the prize, which the contest pays when the window has closed.</summary>
public sealed class TournamentActionWindow : FrameworkBehaviour<ILocalization>, IDataConsumer, ITournamentWindow
{
    [Inject] private ILocalization _localization = null!;
    [Inject] private ILiveOpsActionLauncher _launcher = null!;

    [Authored] private TimerCounter _timerCounter = null!;
    [Authored] private Button _mainButton = null!;
    [Authored] private Text _mainButtonText = null!;
    [Authored] private string _playLocalKey = "";
    [Authored] private string _continueLocalKey = "";
    [Authored] private string _claimLocalKey = "";
    [Authored] private SceneObject? _closeButton = null;

    /// <summary>Leads to the rules.</summary>
    [Authored] private SceneObject? _infoButton = null;

    /// <summary>In place of the main one, for who may not take part. Once time is up they only have to find the way out.</summary>
    [Authored] private SceneObject? _bannedButton = null;

    /// <summary>Which contest is shown to those who come for another board of the same window.</summary>
    [Authored] private string _usualActionType = "";

    private IInitializableView _view = null!;

    public event Action? OnShowRewards;

    public bool IsComplete { get; private set; }

    public TournamentAction? Action { get; private set; }

    public void SetData(IDataProvider? dataProvider)
    {
        Action = dataProvider?.GetData<BaseLiveOpsAction>() as TournamentAction;
        IsComplete = Action is { IsTimerFinished: true };
        Action ??= _launcher.GetLaunchedLiveOpsAction(_usualActionType) as TournamentAction;
        if (Action is null)
            return;
        _timerCounter.Init(Action.Timer);
        _timerCounter.StartTimer();
    }

    protected override void OnStart()
    {
        _view = SceneObject.RequireComponent<IInitializableView>();
        NameMainButton();
        // The last board may come while the window is open, and tell of another place.
        Action?.OnBoardChanged += NameMainButton;
        if (_bannedButton is not null && !IsComplete && Action is { IsBanned: true })
        {
            _bannedButton.SetActive(true);
            _mainButton.SceneObject.SetActive(false);
        }
        if (!IsComplete)
            return;
        _closeButton?.SetActive(false);
        _infoButton?.SetActive(false);
        _mainButton.Clicked += _view.Hide;
        // Nothing else closes it now.
        _mainButton.SceneObject.AddComponent<AndroidBackButton>();
        _view.State.Where(state => state == ViewState.Hiding).Take(1).Subscribe(_ => OnShowRewards?.Invoke()).AddTo(this);
    }

    protected override void OnDestroy() => Action?.OnBoardChanged -= NameMainButton;

    private void NameMainButton() => _mainButtonText.Value = _localization.GetText(
        !IsComplete ? _playLocalKey : Action!.ShouldUserGetCurrentTournamentPrize() ? _claimLocalKey : _continueLocalKey);
}
