using Engine.Reactive;
using Engine.UI;
using Orvat.DeveVudodad.Ads;
using Orvat.DeveVudodad.BattlePass;
using Orvat.DeveVudodad.Offers.Impl;
using Orvat.DeveVudodad.QuestsStreak;
using Orvat.DeveVudodad.SideCharacterQuests;
using Orvat.Framework;
using Orvat.Framework.Analytics;
using Orvat.Framework.Gui;
using Orvat.Framework.Gui.Impl;
using Orvat.HollinOfUsko.Analytics;
using Orvat.HollinOfUsko.Match3.Impl;
using Orvat.HollinOfUsko.Nakama;
using Orvat.HollinOfUsko.WinStreak.Impl;
using R3;

namespace Orvat.HollinOfUsko.LevelWindows.Impl;

/// <summary>Reports once how the player left the window before a level, and with which amulets.</summary>
public sealed class LevelStartAnalyticsComponent : FrameworkBehaviour<SignalBus>
{
    [Inject] private SignalBus _signalBus = null!;
    [Inject] private IChampionsTournament _championsTournament = null!;
    [Inject] private LevelStartEventSender _levelStartEventSender = null!;
    [Inject] private IQuestStreak _questStreak = null!;
    [Inject] private ISideCharacterQuestsLauncher _sideCharacterQuestsLauncher = null!;
    [Inject] private IViewStack _viewStack = null!;
    [Inject(Optional = true)] private ISideQuestInventorySnapshotProvider? _sideQuestInventory = null;
    [Inject(Optional = true)] private LevelSessionChangeTimeLogger? _levelSessionChangeTimeLogger = null;

    [Authored] private Button _closeButton = null!;
    [Authored] private UskoAmuletSelectButton? _rocketButton = null;
    [Authored] private UskoAmuletSelectButton? _rainbowButton = null;
    [Authored] private UskoAmuletSelectButton? _bombButton = null;

    /// <summary>Offers a life for an ad.</summary>
    [Authored] private LivesForStartUIComponent? _adsBanner = null;

    private AmuletChoice _attempts;
    private IPlayGoalLevelWindow _window = null!;
    private bool _wasVisible;
    private bool _isExitRegisterOnce;

    protected override void OnWake()
    {
        base.OnWake();
        _window = SceneObject.RequireComponent<IPlayGoalLevelWindow>();
        _window.OnLevelStartProcessStarted += OnPlay;
        _levelSessionChangeTimeLogger?.StopWatchFieldToStartProcess();
        _closeButton.Clicked += () => Report("close");
        if (GetComponent<OuterTapFocus>() is { } focus)
            focus.OnOuterTapClosed += () => Report("outside");
        _adsBanner?.OnAdsRequested += () => Report("ads");
        _viewStack.CurrentGuiItem.Skip(1).Subscribe(ReportOtherWindow).AddTo(this);
        Watch(_rocketButton, () => _attempts = _attempts with { AttemptRockets = _attempts.AttemptRockets + 1 });
        Watch(_rainbowButton, () => _attempts = _attempts with { AttemptRainbow = _attempts.AttemptRainbow + 1 });
        Watch(_bombButton, () => _attempts = _attempts with { AttemptBombs = _attempts.AttemptBombs + 1 });
    }

    /// <summary>Before it a fresh window passes through all its states.</summary>
    protected override void OnStart() =>
        SceneObject.RequireComponent<IInitializableView>().State.Subscribe(state => _wasVisible |= state == ViewState.Visible).AddTo(this);

    protected override void OnEnable() => _isExitRegisterOnce = false;

    protected override void OnDisable()
    {
        if (_wasVisible)
            Report("unknown");
        // The next visit begins at zero, whenever this one was told of.
        WindowVisit.Take(SceneObject);
        _wasVisible = false;
        _attempts = default;
    }

    private void OnPlay(bool hasLife)
    {
        Report(hasLife ? "complete" : "lives");
        if (hasLife)
            _levelSessionChangeTimeLogger?.StartWatchStartToFieldProcess();
    }

    private void Watch(UskoAmuletSelectButton? button, Action onAttempt)
    {
        if (button is null)
            return;
        button.OnAmuletButtonClick += _ => onAttempt();
        button.OnAmuletPurchased += onAttempt;
        button.OnExitToShop += Report;
    }

    /// <summary>An icon beside this one leads there.</summary>
    private void ReportOtherWindow(IGuiItem? item)
    {
        if (item?.Instance.OrNone() is not { } window)
            return;
        if (window.GetComponent<WinStreakInfoWindow>() is not null)
            Report("winstreak");
        else if (window.GetComponent<BattlePassWindow>() is not null)
            Report("battle_pass");
        else if (window.GetComponent<PinataOfferWindow>() is not null)
            Report("moneybox_offer");
    }

    private void Report(string exit)
    {
        if (_isExitRegisterOnce)
            return;
        _isExitRegisterOnce = true;
        var sideQuest = (_window as IPlaySideCharacterQuestLevelWindow)?.SideCharacterQuest
            ?? (_sideCharacterQuestsLauncher.TryGetPlayingQuest(out var playing) ? playing : null);
        var isLeague = _championsTournament.IsActive;
        var amulets = _attempts with
        {
            UseRockets = _rocketButton is { IsSelected: true },
            UseRainbow = _rainbowButton is { IsSelected: true },
            UseBombs = _bombButton is { IsSelected: true },
        };
        var questId = sideQuest is not null ? $"sq_{sideQuest.Id}"
            : isLeague ? "league"
            : _window.Goal is { } goal ? $"{goal.GoalTitle}_{goal.CurrentStage}"
            : "none";
        _levelStartEventSender.RememberData(amulets, questId);
        _signalBus.Fire(new DlgLevelStart(
            _window.From, exit, amulets, sideQuest is null ? _window.LevelId : $"side_quest_{sideQuest.Id}_{_window.LevelId}",
            WindowVisit.Take(SceneObject), questId,
            sideQuest is not null ? "side_quests" : isLeague ? "league" : "classic", _questStreak.GetQuestStreakAnalyticsData(),
            _adsBanner is { IsAdsProposalVisibleForLevelStart: true } ? "ads_proposal" : "", _sideQuestInventory?.GetSnapshot() ?? default));
    }
}
