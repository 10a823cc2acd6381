using Engine.UI;
using Orvat.DeveVudodad.LiveOps.Impl;
using Orvat.Framework;
using Orvat.Framework.Gui;
using Orvat.Framework.Localization;
using Orvat.HollinOfUsko.Gui;

namespace Orvat.DeveVudodad.BattlePass;

/// <summary>The row of gifts. What points have opened since it was last seen opens before the player's eyes.</summary>
public sealed class BattlePassWindow : Component, IDataConsumer
{
    private const int LocksAheadOfRow = 2;

    [Inject] private IInstantiator _instantiator = null!;
    [Inject] private ILocalization _localization = null!;
    [Inject] private IViewStack _viewStack = null!;

    [Authored] private Transform _rewardContainer = null!;
    [Authored] private BattlePassRewardItem _simpleRewardObject = null!;
    [Authored] private BattlePassGoldRewardItem _goldRewardObject = null!;
    [Authored] private BattlePassWindowAutoScroller _autoscroller = null!;

    /// <summary>The way to the next gift, and behind the last one to the next crystals.</summary>
    [Authored] private HorizontalProgressBar _stepsProgressBar = null!;
    [Authored] private Text _stepText = null!;
    [Authored] private SceneObject _simpleStepIcon = null!;
    [Authored] private SceneObject _goldStepIcon = null!;
    [Authored] private SceneObject _crystalIcon = null!;

    /// <summary>How much of the whole row is open.</summary>
    [Authored] private HorizontalProgressBar _globalProgressBar = null!;
    [Authored] private Text _globalText = null!;

    /// <summary>How many each bar of the safe brings.</summary>
    [Authored] private Text _crystalsForStepText = null!;

    /// <summary>For a safe that takes no more.</summary>
    [Authored] private string _completedLocalKey = "";
    [Authored] private BattlePassSafeComponent _safeComponent = null!;
    [Authored] private TimerCounter _timerCounter = null!;
    [Authored] private BattlePassInfo _info = null!;
    [Authored] private float _delayBeforeProgressAnimation = 0.5f;
    [Authored] private float _delayBetweenUnlockChestsAnimation = 0.12f;

    /// <summary>The time of one bar, however many there are.</summary>
    [Authored] private float _stepsProgressMaxDuration = 1;
    [Authored] private float _stepsProgressMinDuration = 0.4f;
    [Authored] private float _timeForFillOnePartInGlobalProgressBarInSeconds = 0.4f;

    private readonly List<BattlePassRewardItem> _chests = [];
    private BattlePassAction _battlePassAction = null!;
    private CancellationTokenSource? _news;

    private bool IsOnTop => _viewStack.CurrentGuiItem.CurrentValue is { State.CurrentValue: ViewState.Visible } item && item.Instance == SceneObject;

    public void SetData(IDataProvider? dataProvider)
    {
        _battlePassAction = dataProvider!.GetData<BattlePassAction>()!;
        _info.SetData(dataProvider);
        _timerCounter.Init(_battlePassAction.Timer);
        _timerCounter.StartTimer();
    }

    protected override void OnStart()
    {
        var track = _battlePassAction.Track;
        var open = track.GetOpenCount(_battlePassAction.SavedWindowProgress);
        // The last of each track.
        var decorations = new Dictionary<bool, int>();
        foreach (var (place, bundle) in track.Bundles.Index())
        {
            var chest = _instantiator.Create(bundle.IsGold ? _goldRewardObject : _simpleRewardObject, _rewardContainer.SceneObject);
            chest.Init(_battlePassAction, bundle, place + 1, isLit: place < open);
            decorations[bundle.IsGold] = chest.Decorate(decorations.GetValueOrDefault(bundle.IsGold, -1));
            if (_chests.LastOrDefault() is { Bundle.IsGold: true } neighbour)
                chest.JoinTo(neighbour);
            if (_battlePassAction is { IsPurchased: true, NeedShowUnlockGoldRewardAnimation: false } && chest is BattlePassGoldRewardItem gold)
                gold.Unlock(isImmediate: true);
            _chests.Add(chest);
        }
        _autoscroller.Initialize(_chests);
        _autoscroller.ScrollToChestByProgress(_chests.FindIndex(chest => chest.CanCollect) is >= 0 and var first ? first : open, 0);
        _battlePassAction.OnPointsChanged += ShowNews;
        _battlePassAction.OnPurchaseConfirmEvent += ShowNews;
        ShowNews();
    }

    protected override void OnDestroy()
    {
        _news?.Cancel();
        _battlePassAction.OnPointsChanged -= ShowNews;
        _battlePassAction.OnPurchaseConfirmEvent -= ShowNews;
    }

    private void ShowNews()
    {
        _news?.Cancel();
        _news = CancellationTokenSource.CreateLinkedTokenSource(DestroyToken);
        ShowNewsAsync(_news.Token).Quietly().Forget();
    }

    private async ValueTask ShowNewsAsync(CancellationToken cancellation)
    {
        var (progress, safe) = _battlePassAction.GetAndSaveWindowProgressData();
        // A former run may have been overtaken.
        var open = _battlePassAction.Track.GetOpenCount(progress);
        _chests.Take(open).Where(chest => !chest.IsLit).ToList().ForEach(chest => chest.Light());
        ShowStage(open, open == progress.CurrentGlobalProgress ? progress.CurrentStepCollectedPoints : 0, safe.VisibleCollectedPointsForWindow);
        _globalProgressBar.Init(new ProgressBarData(_battlePassAction.Track.MaxGlobalProgress, Math.Max(open - 1, 0)));
        ShowOpenCount(open);
        _safeComponent.Show(_battlePassAction, safe.VisibleCollectedCrystalsForWindow);
        // What was bought over this window is seen first.
        await Wait.Until(() => IsOnTop, cancellation);
        await Wait.Seconds(_delayBeforeProgressAnimation, cancellation: cancellation);
        // The store's window goes a moment before that of the goods comes.
        await Wait.Until(() => IsOnTop, cancellation);
        await UnlockGoldAsync(cancellation);
        var crystals = safe.VisibleCollectedCrystalsForWindow;
        foreach (var step in _battlePassAction.Track.GetSteps(progress, crystals, safe.VisibleCollectedPointsForWindow).ToList())
        {
            ShowStage(step.Place, step.From, step.From);
            var seconds = Math.Clamp(_stepsProgressBar.TimeDurationInSeconds * (step.To - step.From) / step.Length, _stepsProgressMinDuration, _stepsProgressMaxDuration);
            await _stepsProgressBar.SetProgressAsync(step.To, step.From, cancellation, overridedTimeDelayInSeconds: seconds, needUpdateTextWhileFilling: true);
            if (!step.IsFull)
                break;
            if (step.Place < _chests.Count)
            {
                _autoscroller.ScrollToChestByProgress(step.Place, _stepsProgressMinDuration);
                _chests[step.Place].Light();
                _globalProgressBar.SetProgress(step.Place, step.Place - 1, overridedTimeDelayInSeconds: _timeForFillOnePartInGlobalProgressBarInSeconds);
                ShowOpenCount(step.Place + 1);
                ShowStage(step.Place + 1, 0, 0);
                await Wait.Seconds(_stepsProgressMinDuration, cancellation: cancellation);
            }
            else
            {
                crystals += _battlePassAction.Config.CrystalsForSafeStep;
                await _safeComponent.AddAsync(crystals, cancellation);
            }
        }
        if (_battlePassAction.Track.IsSafeCompleted)
            _stepsProgressBar.SetText(_localization.GetText(_completedLocalKey));
    }

    /// <summary>Right after the purchase, or when the player is back from it: the locks spring open one after the other.</summary>
    private async ValueTask UnlockGoldAsync(CancellationToken cancellation)
    {
        if (!_battlePassAction.NeedShowUnlockGoldRewardAnimation)
            return;
        _battlePassAction.NeedShowUnlockGoldRewardAnimation = false;
        var locked = _chests.OfType<BattlePassGoldRewardItem>().ToList();
        _autoscroller.ScrollToChestByProgress(0, 0);
        foreach (var (place, chest) in locked.Index())
        {
            // A lock takes its time to open, and would be out of sight by then.
            if (place == LocksAheadOfRow)
                _autoscroller.ScrollToChestByProgress(_chests.Count - 1, _delayBetweenUnlockChestsAnimation * _chests.Count);
            chest.Unlock(isImmediate: false);
            await Wait.Seconds(_delayBetweenUnlockChestsAnimation * 2, cancellation: cancellation);
        }
        _safeComponent.Unlock();
        await Wait.Seconds(_stepsProgressMaxDuration, cancellation: cancellation);
        _autoscroller.ScrollToChestByProgress(Math.Max(_chests.FindIndex(chest => chest.CanCollect), 0), _stepsProgressMaxDuration);
    }

    private void ShowOpenCount(int open) => _globalText.Value = $"{open} / {_chests.Count}";

    private void ShowStage(int place, int points, int safePoints)
    {
        var isSafe = place == _chests.Count;
        var isGold = !isSafe && _battlePassAction.Track.Bundles[place].IsGold;
        _simpleStepIcon.SetActive(!isSafe && !isGold);
        _goldStepIcon.SetActive(isGold);
        _crystalIcon.SetActive(isSafe);
        if (isSafe)
            _safeComponent.Begin();
        _stepText.Value = isSafe ? "" : $"{place + 1}";
        _crystalsForStepText.Value = $"+{_battlePassAction.Config.CrystalsForSafeStep}";
        _stepsProgressBar.Init(isSafe
            ? new ProgressBarData(_battlePassAction.Config.PointsForSafeStep, safePoints)
            : new ProgressBarData(Math.Max(_battlePassAction.Track.Bundles[place].TargetPoints, 1), points));
    }
}
