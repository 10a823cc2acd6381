using Engine.Reactive;
using Engine.UI;
using Orvat.DeveVudodad.LiveOps.Impl;
using Orvat.DeveVudodad.Sound;
using Orvat.Framework;
using Orvat.Framework.Gui;
using Orvat.Framework.Gui.Impl;
using Orvat.Framework.OrvatTween;
using Orvat.Framework.Sound.Impl;
using Orvat.HollinOfUsko.LiveOps;
using R3;

namespace Orvat.HollinOfUsko.UskanBingo;

/// <summary>
/// The board. A right pick holds it until all that it brings was seen; after a wrong one the player goes on at once. What the model has paid is only shown here, so
/// that a closed game loses nothing.
/// </summary>
public sealed class UskanBingoShowWindow : FrameworkBehaviour<IUskanBingo>
{
    [Inject] private IUskanBingo _uskanBingo = null!;
    [Inject] private LiveOpsActionsLauncher _liveOpsActionsLauncher = null!;
    [Inject(Optional = true)] private SoundModule? _music = null;

    [Authored] private UskanBingoTargetChips _targetChips = null!;
    [Authored] private UskanBingoCustomChips _customChips = null!;
    [Authored] private UskanBingoRewardWindow _rewardContainer = null!;
    [Authored] private TokensConvert _tokensConvert = null!;

    /// <summary>Seen when there is nothing left to do.</summary>
    [Authored] private SceneObject _eventIsEnd = null!;
    [Authored] private SceneObject _counterContainer = null!;
    [Authored] private Button _closeButton = null!;
    [Authored] private Button _playButton = null!;
    [Authored] private SpendTokensButton _lastNotes = null!;
    [Authored] private float _delayBetweenShowAndHideChips = 1;
    [Authored] private float _delayBeforeUpdateReward = 0.3f;
    [Authored] private ITweenSequenceData? _updateRewardTween = null;
    [Authored] private IMusicData? _musicData = null;

    private MusicInterlude? _interlude;
    private UskanBingoAction? _liveOpsAction;
    private IInitializableView? _view;
    private OuterTapFocus? _outerTap;
    private bool _isReadyToFinish;
    private bool _isConverting;
    private int _lastLeaf = -1;

    public event Action? OnCorrectTileSelected;

    /// <summary>The player has seen what became of the rest.</summary>
    public event Action? OnFinishEventWindowHided;

    public Button CloseButton => _closeButton;

    /// <summary>Time is up, and something becomes of the notes that are left.</summary>
    private bool IsRestDue => _isReadyToFinish && !_uskanBingo.IsEventFinished && _uskanBingo.TokensCount > 0;

    /// <param name="index">The place on the board.</param>
    public void ChipOnClick(int index)
    {
        if (_uskanBingo.TokensCount < 1)
        {
            _customChips.ShowHint(index);
            return;
        }
        SetInteractable(false);
        (_uskanBingo.CheckTile(index) ? CheckTilePositiveAsync(index) : CheckTileNegativeAsync(index)).Quietly().Forget();
    }

    public void SetInteractable(bool value)
    {
        _customChips.SetInteractableChips(value);
        _closeButton.Interactable = value;
        _playButton.Interactable = value;
        _outerTap?.IsOuterTapForbidden = !value;
    }

    public void Init()
    {
        var isEventFinished = _uskanBingo.IsEventFinished;
        _targetChips.Init(isEventFinished);
        _customChips.Init(isEventFinished);
        _rewardContainer.Init(isEventFinished);
        _isReadyToFinish = _uskanBingo.IsReadyToFinish;
        ShowFinishEventAsync().Quietly().Forget();
    }

    protected override void OnWake()
    {
        base.OnWake();
        _view = GetComponent<IInitializableView>();
        _outerTap = GetComponent<OuterTapFocus>();
        _closeButton.Clicked += OnCloseButtonClick;
        _uskanBingo.OnForceFinishCurrentStep += Init;
        _view?.State.Subscribe(OnViewStateChangeHandler).AddTo(this);
    }

    protected override void OnStart()
    {
        _liveOpsAction = _liveOpsActionsLauncher.GetLaunchedLiveOpsAction<UskanBingoAction>();
        if (_liveOpsAction is null)
            Log.Error("#UskanBingoShowWindow# Failed to get UskanBingoAction");
        _lastNotes.SetUp(_liveOpsAction, _uskanBingo, LookUnderNextLeaf);
        Init();
        _liveOpsAction?.StartTutorial();
    }

    protected override void OnDestroy()
    {
        _uskanBingo.OnForceFinishCurrentStep -= Init;
        _interlude?.End();
    }

    /// <summary>Round the pond, past those that were found.</summary>
    private void LookUnderNextLeaf()
    {
        var places = _uskanBingo.CurrentCustomTileLayout;
        var hidden = _uskanBingo.CurrentTargetTileLayout.Where(tile => !tile.IsCollected).Select(tile => tile.Index).ToHashSet();
        if (hidden.Count == 0)
            return;
        do
            _lastLeaf = (_lastLeaf + 1) % places.Count;
        while (!hidden.Contains(places[_lastLeaf]));
        ChipOnClick(_lastLeaf);
    }

    private async ValueTask CheckTileNegativeAsync(int index)
    {
        SetInteractable(true);
        await Both(_targetChips.ShowCurrentNegativeAsync(DestroyToken), _customChips.ShowNegativeAsync(index, DestroyToken));
    }

    private async ValueTask CheckTilePositiveAsync(int index)
    {
        OnCorrectTileSelected?.Invoke();
        _uskanBingo.SelectCorrectTile();
        await Both(_targetChips.ShowCurrentPositiveAsync(DestroyToken), _customChips.ShowPositiveAsync(index, DestroyToken));
        await FinishCurrentStepAsync();
        _targetChips.UpdateStateChips();
        SetInteractable(true);
    }

    private async ValueTask FinishCurrentStepAsync()
    {
        var (step, rewards) = (_uskanBingo.CurrentStep, _uskanBingo.CurrentRewards);
        if (!_uskanBingo.FinishCurrentStep())
            return;
        await _targetChips.PlayRewardAnimationAsync(DestroyToken);
        await _rewardContainer.CollectRewardAsync(step, rewards, DestroyToken);
        await Both(_targetChips.HideAllChipsAnimationAsync(DestroyToken), _customChips.HideAllChipsAnimationAsync(DestroyToken));
        await Wait.Seconds(_delayBetweenShowAndHideChips, cancellation: DestroyToken);
        if (_uskanBingo.FinishEvent())
            await ShowFinishEventAsync();
        else
            await StartNextStepAsync();
    }

    private async ValueTask StartNextStepAsync()
    {
        if (!_uskanBingo.StartNextStep())
            return;
        await Both(_targetChips.InitAndShowNewChips(DestroyToken), _customChips.InitAndShowNewChips(DestroyToken));
        _updateRewardTween?.CreateTweenSequence(_rewardContainer.Transform).Play(0);
        await Wait.Seconds(_delayBeforeUpdateReward, cancellation: DestroyToken);
        _rewardContainer.ChangeTextStage();
    }

    private async ValueTask ShowFinishEventAsync()
    {
        if (!_uskanBingo.IsEventFinished)
            return;
        _targetChips.Hide();
        _customChips.Hide();
        _counterContainer.SetActive(false);
        if (_uskanBingo.TokensCount < 1)
        {
            _eventIsEnd.SetActive(true);
            _liveOpsAction?.Finish();
            return;
        }
        await TokensConvertAsync();
    }

    private async ValueTask TokensConvertAsync()
    {
        if (_isConverting || _uskanBingo.TokensCount < 1)
            return;
        _isConverting = true;
        SetInteractable(false);
        await _tokensConvert.ShowRestAsync(_uskanBingo, _liveOpsAction, DestroyToken);
        OnFinishEventWindowHided?.Invoke();
        _view?.Hide();
    }

    private void OnCloseButtonClick()
    {
        if (IsRestDue)
            TokensConvertAsync().Quietly().Forget();
        else
            _view?.Hide();
    }

    private void OnViewStateChangeHandler(ViewState state)
    {
        if (state == ViewState.Showing)
            (_interlude ??= new MusicInterlude(_music)).Begin(_musicData);
        else if (state == ViewState.Hiding)
            _interlude?.End();
    }

    private static async ValueTask Both(ValueTask one, ValueTask other)
    {
        await one;
        await other;
    }
}
