using Orvat.DeveVudodad.Quests;
using Orvat.DeveVudodad.SideCharacterQuests;
using Orvat.DeveVudodad.Sound;
using Orvat.DeveVudodad.Tokens;
using Orvat.Framework;
using Orvat.Framework.Assets;
using Orvat.Framework.OrvatTween;
using Orvat.HollinOfUsko.Gui;
using Orvat.HollinOfUsko.Gui.Impl;

namespace Orvat.DeveVudodad.QuestsStreak.Impl;

/// <summary>Shows in the windows around a level how far its goal is, and the gift for those who lose no level of it. The first loss breaks the arrow.</summary>
public abstract class LevelStartQuestStreakVisualizer : FrameworkBehaviour<IAssets>, IDataConsumer
{
    private const int FAILS_COUNT_FOR_QUEST_STREAK_LOST_ANIMATION = 1;

    [Inject] private IAssets _assets = null!;
    [Inject] private IInstantiator _instantiator = null!;
    [Inject] private ISound _sound = null!;

    /// <summary>None where levels are played alone.</summary>
    [Inject(Optional = true)] private QuestStreakModule? _streak = null;
    [Inject(Optional = true)] private QuestStreakDataProvider? _resources = null;

    /// <summary>All of it. A level without a goal shows none.</summary>
    [Authored] private SceneObject _block = null!;
    [Authored] private BaseProgressBar? _progressBar = null;
    [Authored] private SceneObject _arrowTargetContainer = null!;
    [Authored] private SceneObject _rewardContainer = null!;
    [Authored] private ITweenSequenceData _hideTween = null!;
    [Authored] private bool _isRestartWindow = false;
    [Authored] private BubbleHint? _progressBarHint = null;
    [Authored] private float _delayBeforeArrowAnimation = 0;
    [Authored] private ISoundData? _arrowInTargetSound = null;
    [Authored] private ISoundData? _arrowBrokenSound = null;

    private ArrowTargetTimeLineView? _arrowTarget;
    private int _failCount;

    /// <summary>The level before was won just now, and its step has yet to be seen.</summary>
    private bool _isLevelCompleted;
    private bool _wasProgressBarAnimationShown;

    protected abstract bool IsSourceEmpty { get; }

    protected abstract int CurrentStage { get; }

    protected abstract int NumberOfStages { get; }

    public virtual void SetData(IDataProvider? dataProvider) => _isLevelCompleted = dataProvider?.GetData<bool>() == true;

    protected abstract TokenAmountById? GetRewardData(QuestStreakModule streak, out int failCount);

    protected override void OnStart()
    {
        _block.SetActive(!IsSourceEmpty, "the level belongs to no goal");
        if (IsSourceEmpty)
            return;
        var isPromised = CreatePictures();
        _arrowTargetContainer.SetActive(isPromised, "nothing is promised any more");
        _rewardContainer.SetActive(isPromised, "nothing is promised any more");
        if (!isPromised || _isRestartWindow)
            _progressBarHint?.DisableHint();
        ShowProgress();
        GameTimer.After(_delayBeforeArrowAnimation, Animate, owner: this);
    }

    protected override void OnEnable()
    {
        if (_wasProgressBarAnimationShown)
            _progressBar?.ForceSetProgress(CurrentStage);
    }

    private bool CreatePictures()
    {
        if (_streak is not { IsEnabled: true } || _resources is null || GetRewardData(_streak, out _failCount) is not { } reward
            || _failCount > (_isRestartWindow ? FAILS_COUNT_FOR_QUEST_STREAK_LOST_ANIMATION : 0))
            return false;
        _arrowTarget = _instantiator.Create(_assets.GetAsset(_resources.ArrowTarget)!, _arrowTargetContainer).GetComponent<ArrowTargetTimeLineView>();
        _arrowTarget?.ShowDefault(hasArrow: _isRestartWindow);
        _instantiator.Create(_assets.GetAsset(_resources.Reward)!, _rewardContainer).GetComponent<IDataConsumer>()?.SetData(new DataProvider(reward));
        return true;
    }

    private void ShowProgress()
    {
        if (_progressBar is null)
            return;
        _progressBar.Init(NumberOfStages);
        _progressBar.ForceSetProgress(_isLevelCompleted && !_isRestartWindow ? CurrentStage - 1 : CurrentStage);
    }

    private void Animate()
    {
        if (_isRestartWindow)
            BreakArrow();
        else if (_arrowTarget is not null)
            HitTarget(_arrowTarget);
        if (!_isLevelCompleted || _wasProgressBarAnimationShown || _progressBar is null)
            return;
        _progressBar.SetProgress(CurrentStage, CurrentStage - 1, null, _progressBar.TimeDurationInSeconds / NumberOfStages);
        _wasProgressBarAnimationShown = true;
    }

    private void HitTarget(ArrowTargetTimeLineView arrowTarget)
    {
        if (_arrowInTargetSound is not null)
            _sound.PlaySound(_arrowInTargetSound);
        arrowTarget.PlayArrowInTarget();
    }

    private void BreakArrow()
    {
        if (_arrowTarget is null || _failCount != FAILS_COUNT_FOR_QUEST_STREAK_LOST_ANIMATION)
            return;
        if (_arrowBrokenSound is not null)
            _sound.PlaySound(_arrowBrokenSound);
        GameTimer.After(_arrowTarget.PlayArrowBroken(), () =>
        {
            Hide(_arrowTargetContainer);
            Hide(_rewardContainer);
        }, owner: this);
    }

    private void Hide(SceneObject container) =>
        _hideTween.CreateTweenSequence(container.Transform).OnComplete(() => container.SetActive(false, "the gift is lost")).Play(0);
}

public sealed class LevelStartGoalQuestStreakVisualiser : LevelStartQuestStreakVisualizer
{
    private IGoal? _goal;

    protected override bool IsSourceEmpty => _goal is null;

    protected override int CurrentStage => _goal!.CurrentStage;

    protected override int NumberOfStages => _goal!.NumberOfStages;

    public override void SetData(IDataProvider? dataProvider)
    {
        _goal = dataProvider?.GetData<IGoal>();
        base.SetData(dataProvider);
    }

    protected override TokenAmountById? GetRewardData(QuestStreakModule streak, out int failCount) => streak.GetReward(_goal!, out failCount);
}

public sealed class LevelStartSideCharacterQuestStreakVisualizer : LevelStartQuestStreakVisualizer
{
    private ISideCharacterQuest? _quest;

    protected override bool IsSourceEmpty => _quest is null;

    protected override int CurrentStage => _quest!.GetStepInCurrentStage();

    protected override int NumberOfStages => _quest!.GetCurrentStageStepsCount();

    public override void SetData(IDataProvider? dataProvider)
    {
        _quest = dataProvider?.GetData<ISideCharacterQuest>();
        base.SetData(dataProvider);
    }

    protected override TokenAmountById? GetRewardData(QuestStreakModule streak, out int failCount) => streak.GetReward(_quest!, out failCount);
}
