using System.Globalization;
using Engine.UI;
using Orvat.DeveVudodad.LiveOps;
using Orvat.DeveVudodad.LiveOps.Impl;
using Orvat.DeveVudodad.Sound;
using Orvat.DeveVudodad.Tokens;
using Orvat.DeveVudodad.Tokens.Impl;
using Orvat.Framework;
using Orvat.Framework.Gui;
using Orvat.Framework.Gui.Impl;
using Orvat.Framework.Localization;
using Orvat.Framework.OrvatTween;
using Orvat.HollinOfUsko.Gui;
using Orvat.HollinOfUsko.Gui.Impl;

namespace Orvat.HollinOfUsko.WeaklyContest;

/// <summary>
/// The player's way through the stages. It begins where they saw it last, stops at each reward on its way, and goes on with the next stage. All of it was paid
/// before the window opened.
/// </summary>
public sealed class WeeklyContestProgressBar : FrameworkBehaviour<IWeeklyContestModel>
{
    [Inject] private IWeeklyContestModel _weeklyContestModel = null!;
    [Inject] private IInstantiator _instantiator = null!;
    [Inject] private IViewStack _viewStack = null!;

    [Authored] private WeeklyContestTokensCounter _tokensCounter = null!;
    [Authored] private WeeklyContestShieldObject _shieldObject = null!;
    [Authored] private WeeklyContestProgressReward _rewardTemplate = null!;
    [Authored] private HorizontalProgressBar _horizontalProgress = null!;

    /// <summary>As long as the bar: each reward stands above its own tokens.</summary>
    [Authored] private SceneObject _rewardsContainer = null!;
    [Authored] private float _delayBeforeProgressAnimation = 0.5f;
    [Authored] private SceneObject _completeStageView = null!;

    private readonly Dictionary<int, WeeklyContestProgressReward> _rewardObjectsByTargetTokens = [];
    private int _shownTokens;
    private int _stageStart;

    public void Init(int initialTokens)
    {
        _shownTokens = initialTokens;
        _tokensCounter.Init(initialTokens);
        ShowStage(_weeklyContestModel.GetStageData(initialTokens)!);
    }

    public async ValueTask ShowProgress(CancellationToken cancellation)
    {
        if (_shownTokens == _weeklyContestModel.Tokens)
            return;
        await Wait.Seconds(_delayBeforeProgressAnimation, cancellation: cancellation);
        foreach (var stage in _weeklyContestModel.GetStagesToShowProgress(_shownTokens))
        {
            if (stage.TargetProgress - _stageStart != _horizontalProgress.MaxProgressBarStage)
                await ResetStageView(stage, cancellation);
            var reached = Math.Min(stage.TargetProgress, _weeklyContestModel.Tokens);
            foreach (var reward in stage.Rewards.Where(reward => reward.TargetProgress > _shownTokens && reward.TargetProgress <= reached).ToList())
            {
                await MoveTo(reward.TargetProgress, cancellation);
                await CollectReward(reward.TargetProgress, cancellation);
            }
            await MoveTo(reached, cancellation);
            if (reached == stage.TargetProgress)
                await _viewStack.ShowModalView(new ViewData(_completeStageView, LayersId.Windows, new DataProvider(stage)), hidePreviousView: false);
            cancellation.ThrowIfCancellationRequested();
        }
        await _tokensCounter.ChangeTokensInCounterAsync(_shownTokens, _weeklyContestModel.Tokens, cancellation);
        // Who has just completed a stage sees what comes next.
        if (_weeklyContestModel.GetStageData(_weeklyContestModel.Tokens) is { } next && next.TargetProgress - _stageStart != _horizontalProgress.MaxProgressBarStage)
            await ResetStageView(next, cancellation);
    }

    private async ValueTask MoveTo(int tokens, CancellationToken cancellation)
    {
        if (tokens == _shownTokens)
            return;
        var duration = _horizontalProgress.TimeDurationInSeconds * (tokens - _shownTokens) / _horizontalProgress.MaxProgressBarStage;
        var counter = _tokensCounter.ChangeTokensInCounterAsync(_shownTokens, tokens, cancellation);
        await _horizontalProgress.SetProgressAsync(tokens - _stageStart, _shownTokens - _stageStart, cancellation, overridedTimeDelayInSeconds: duration);
        await counter;
        _shownTokens = tokens;
    }

    private async ValueTask CollectReward(int targetTokens, CancellationToken cancellation)
    {
        if (!_rewardObjectsByTargetTokens.Remove(targetTokens, out var reward))
            return;
        await reward.PlayCollectAnimation(cancellation);
        cancellation.ThrowIfCancellationRequested();
        reward.SceneObject.Destroy();
    }

    private async ValueTask ResetStageView(WeeklyContestStageData stage, CancellationToken cancellation)
    {
        await _shieldObject.PlayHideAnimationAsync(cancellation);
        cancellation.ThrowIfCancellationRequested();
        ShowStage(stage);
        foreach (var reward in _rewardObjectsByTargetTokens.Values)
            reward.PlayShowAnimation();
        await _shieldObject.PlayShowAnimationAsync(cancellation);
    }

    private void ShowStage(WeeklyContestStageData stage)
    {
        foreach (var old in _rewardObjectsByTargetTokens.Values)
            old.SceneObject.Destroy();
        _rewardObjectsByTargetTokens.Clear();
        var number = _weeklyContestModel.StagesData.ToList().IndexOf(stage);
        _stageStart = number == 0 ? 0 : _weeklyContestModel.StagesData[number - 1].TargetProgress;
        var width = stage.TargetProgress - _stageStart;
        _horizontalProgress.Init(width);
        _horizontalProgress.ForceSetProgress(Math.Clamp(_shownTokens - _stageStart, 0, width));
        _shieldObject.Init(number);
        foreach (var data in stage.Rewards.Where(data => data.TargetProgress > _shownTokens))
        {
            var reward = _instantiator.Create(_rewardTemplate, _rewardsContainer);
            var place = (RectTransform)reward.Transform;
            place.AnchorMin = place.AnchorMax = new Vector2((float)(data.TargetProgress - _stageStart) / width, 0);
            place.AnchoredPosition = Vector2.Zero;
            reward.Init(data, number);
            _rewardObjectsByTargetTokens.Add(data.TargetProgress, reward);
        }
    }
}

/// <summary>What a part of a stage pays: one thing as it is, several in a chest.</summary>
public sealed class WeeklyContestProgressReward : FrameworkBehaviour<IWeeklyContestModel>
{
    [Inject] private ISound _sound = null!;
    [Inject] private IWeeklyContestModel _weeklyContestModel = null!;
    [Inject] private ILocalization _localization = null!;

    [Authored] private BubbleHintTokenItem _singleReward = null!;
    [Authored] private ChestSkeletonView _chestSkeletalView = null!;
    [Authored] private BubbleHint _bubbleHint = null!;
    [Authored] private ITweenSequenceData _showTweenSequenceData = null!;
    [Authored] private ITweenSequenceData _hideTweenSequenceData = null!;
    [Authored] private ISoundData? _collectSoundData = null;
    [Authored] private float _delayBetweenOpenChestAndCollectRewards = 0.4f;
    [Authored] private float _oneRewardFlyFromChestDuration = 0.25f;
    [Authored] private RewardGiver _rewardGiver = null!;
    [Authored] private SceneObject _containerRewardHint = null!;
    [Authored] private string _rewardLocalKey = "";

    private IReadOnlyList<TokenAmountById> _rewards = [];

    public void Init(WeeklyContestStageRewardsData rewardsData, int stageNumber)
    {
        _rewards = _weeklyContestModel.GetRewardForStage(rewardsData);
        _singleReward.SceneObject.SetActive(_rewards.Count == 1);
        _chestSkeletalView.SceneObject.SetActive(_rewards.Count > 1);
        if (_rewards.Count == 1)
            _singleReward.SetData(new DataProvider(_rewards[0]));
        else
            _chestSkeletalView.SetSkin((TokensChestType)Math.Clamp(stageNumber + 1, (int)TokensChestType.BpChest1, (int)TokensChestType.BpChest6));
        _bubbleHint.OverrideBubbleHintTemplate(_containerRewardHint, new DataProvider(_rewards));
        _bubbleHint.HintText = _localization.Format(_rewardLocalKey, Math.Max(rewardsData.TargetProgress - _weeklyContestModel.Tokens, 0));
    }

    public void PlayShowAnimation() => _showTweenSequenceData.CreateTweenSequence(Transform).Play(0);

    public async ValueTask PlayCollectAnimation(CancellationToken cancellation)
    {
        _bubbleHint.DisableHint();
        if (_rewards.Count > 1)
        {
            _chestSkeletalView.PlayOpenAnimation();
            await Wait.Seconds(_delayBetweenOpenChestAndCollectRewards, cancellation: cancellation);
        }
        else
        {
            _singleReward.SceneObject.SetActive(false);
        }
        if (_collectSoundData is not null)
            _sound.PlaySound(_collectSoundData);
        _rewardGiver.InitializeReward<ITransaction>([.. _rewards.Select(reward => new Transaction(reward.TokenId, reward.Amount))]);
        _rewardGiver.ShowReward();
        await Wait.Seconds(_oneRewardFlyFromChestDuration * (_rewards.Count + 1), cancellation: cancellation);
        await _hideTweenSequenceData.PlayAsync(_chestSkeletalView.Transform, cancellation);
    }
}

/// <summary>The emblem of the rank that the stage leads to.</summary>
public sealed class WeeklyContestShieldObject : Component
{
    [Inject] private ISound _sound = null!;

    [Authored] private WeeklyContestCompleteStageViewConfig _config = null!;
    [Authored] private Image _shieldImage = null!;
    [Authored] private ITweenSequenceData _showTweenData = null!;
    [Authored] private ITweenSequenceData _hideTweenData = null!;
    [Authored] private ISoundData? _showSoundData = null;

    public void Init(int stageNumber) => _shieldImage.Sprite = _config.CompleteStageViewsData[stageNumber].ShieldSprite;

    public async ValueTask PlayShowAnimationAsync(CancellationToken cancellation)
    {
        if (_showSoundData is not null)
            _sound.PlaySound(_showSoundData);
        await _showTweenData.PlayAsync(Transform, cancellation);
    }

    public async ValueTask PlayHideAnimationAsync(CancellationToken cancellation) => await _hideTweenData.PlayAsync(Transform, cancellation);
}

/// <summary>The ranks, in the order of the stages that lead to them.</summary>
public sealed class WeeklyContestCompleteStageViewConfig : DataAsset
{
    [Authored] private List<WeeklyContestCompleteStageViewData> _completeStageViewsData = [];

    public IReadOnlyList<WeeklyContestCompleteStageViewData> CompleteStageViewsData => _completeStageViewsData;
}

public sealed class WeeklyContestCompleteStageViewData
{
    [Authored] private Sprite? _shieldSprite = null;
    [Authored] private string _stageLocalKey = "";

    public Sprite? ShieldSprite => _shieldSprite;

    public string StageLocalKey => _stageLocalKey;
}

/// <summary>Comes with each rank that is reached.</summary>
public sealed class WeeklyContestCompleteStageView : FrameworkBehaviour<IWeeklyContestModel>, IDataConsumer
{
    [Inject] private IWeeklyContestModel _weeklyContestModel = null!;
    [Inject] private ILocalization _localization = null!;

    [Authored] private WeeklyContestCompleteStageViewConfig _config = null!;
    [Authored] private Image _shieldImage = null!;
    [Authored] private Text _stageText = null!;
    [Authored] private Text _stageDescriptionText = null!;
    [Authored] private string _stageTextLocalKey = "";
    [Authored] private string _stageDescriptionLocalKey = "";

    public void SetData(IDataProvider? dataProvider)
    {
        if (dataProvider?.GetData<WeeklyContestStageData>() is not { } stage)
            return;
        var view = _config.CompleteStageViewsData[_weeklyContestModel.StagesData.ToList().IndexOf(stage)];
        var name = _localization.GetText(view.StageLocalKey);
        _shieldImage.Sprite = view.ShieldSprite;
        _stageText.Value = _localization.Format(_stageTextLocalKey, name);
        _stageDescriptionText.Value = _localization.Format(_stageDescriptionLocalKey, name);
    }
}

/// <summary>Counts up with the bar.</summary>
public sealed class WeeklyContestTokensCounter : FrameworkBehaviour<IWeeklyContestModel>
{
    [Inject] private IWeeklyContestModel _model = null!;

    [Authored] private HorizontalProgressBar _horizontalProgress = null!;
    [Authored] private Text _text = null!;

    public void Init(int initialTokens) => _text.Value = initialTokens.ToString(CultureInfo.CurrentCulture);

    public async ValueTask ChangeTokensInCounterAsync(int startTokens, int endTokens, CancellationToken cancellation)
    {
        var duration = _horizontalProgress.TimeDurationInSeconds * (endTokens - startTokens) / Math.Max(_horizontalProgress.MaxProgressBarStage, 1);
        for (var elapsed = 0f; elapsed < duration; elapsed += GameTime.Delta)
        {
            Init(startTokens + (int)((endTokens - startTokens) * elapsed / duration));
            await Wait.NextUpdate(cancellation);
        }
        Init(endTokens);
    }

    protected override void OnStart() => _model.OnAddTokens += OnAddTokens;

    protected override void OnDestroy() => _model.OnAddTokens -= OnAddTokens;

    private void OnAddTokens(int added) => Init(_model.Tokens);
}

/// <summary>Says how many tokens are missing for the next rank, or which one was the last.</summary>
public sealed class WeeklyContestTargetText : FrameworkBehaviour<IWeeklyContestModel>
{
    [Inject] private IWeeklyContestModel _weeklyContestModel = null!;
    [Inject] private ILocalization _localization = null!;

    [Authored] private WeeklyContestCompleteStageViewConfig _config = null!;
    [Authored] private Text _targetText = null!;
    [Authored] private string _targetTextLocalKey = "";
    [Authored] private string _reachStatusFormatLocalKey = "";

    protected override void OnStart()
    {
        var tokens = _weeklyContestModel.Tokens;
        var stage = _weeklyContestModel.GetStageData(tokens)!;
        var name = _localization.GetText(_config.CompleteStageViewsData[_weeklyContestModel.StagesData.ToList().IndexOf(stage)].StageLocalKey);
        _targetText.Value = tokens < _weeklyContestModel.MaxPossibleTokens
            ? _localization.Format(_targetTextLocalKey, stage.TargetProgress - tokens, name)
            : _localization.Format(_reachStatusFormatLocalKey, name);
    }
}
