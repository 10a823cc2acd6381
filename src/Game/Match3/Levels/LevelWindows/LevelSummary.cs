using Engine.UI;
using Orvat.DeveVudodad.LevelsChart;
using Orvat.DeveVudodad.Match3;
using Orvat.DeveVudodad.Match3.Impl;
using Orvat.DeveVudodad.Quests;
using Orvat.DeveVudodad.SideCharacterQuests;
using Orvat.Framework;
using Orvat.Framework.Localization;
using Orvat.HollinOfUsko.Gui.Impl;

namespace Orvat.HollinOfUsko.LevelWindows.Impl;

/// <summary>Tells a window's reader which level it is about, how hard it is, what that earns, and who asks for it.</summary>
public sealed class LevelSummary : FrameworkBehaviour<ILocalization>
{
    [Inject] private ILocalization _localization = null!;
    [Inject] private ILevelsChart _levelsChart = null!;
    [Inject] private ILevelsBalanceProvider _levelsBalanceProvider = null!;

    [Authored] private Text? _headerText = null;
    [Authored] private List<LevelComplexityLocalization> _headers = [];
    [Authored] private SceneObject? _rewardButton = null;
    [Authored] private BubbleHint? _rewardHint = null;
    [Authored] private Text? _rewardText = null;
    [Authored] private string _hardRewardKey = "";
    [Authored] private string _superHardRewardKey = "";
    [Authored] private SceneObject? _narrative = null;
    [Authored] private Text? _goalTitle = null;
    [Authored] private Text? _goalDescription = null;
    [Authored] private QuestGiverIconController? _questGiver = null;
    [Authored] private LevelGoalsPreview? _goalsPreview = null;

    /// <summary>Shown where nobody asks for anything.</summary>
    [Authored] private string _noGoalTitleKey = "";
    [Authored] private string _noGoalDescriptionKey = "";

    public void ShowSideQuest(TextAsset? levelAsset, ISideCharacterQuest quest)
    {
        ShowReward(levelAsset is not null && _levelsBalanceProvider.TryGetLevelBalance(levelAsset, quest.BalanceId, out var balance)
            ? balance.Complexity
            : _levelsBalanceProvider.DefaultLevelBalance.Complexity);
        if (_headerText is not null)
            _headerText.Value = _localization.GetText(quest.GetLevelStartTitle());
        _goalsPreview?.Show(levelAsset);
        _questGiver?.SetupCharacterIconByEmotionData(quest).Forget();
        ShowTexts(quest.TitleLocalKey, quest.GetLevelStartDescription());
    }

    public void Show(TextAsset? levelAsset, IGoal? goal)
    {
        var complexity = levelAsset is not null && _levelsBalanceProvider.TryGetLevelBalanceFromMain(levelAsset, out var balance)
            ? balance.Complexity
            : _levelsBalanceProvider.DefaultLevelBalance.Complexity;
        ShowReward(complexity);
        ShowHeader(complexity);
        _goalsPreview?.Show(levelAsset);
        _questGiver?.SetupCharacterIconByEmotionData(goal, isLevelComplete: false).Forget();
        if (goal is not null)
            ShowGoal(goal);
        else
            ShowTexts(_noGoalTitleKey, _noGoalDescriptionKey);
    }

    private void ShowReward(LevelComplexity complexity)
    {
        _rewardHint?.OverrideBubbleHintData(new DataProvider(complexity));
        var key = complexity switch
        {
            LevelComplexity.Normal => "",
            LevelComplexity.Hard => _hardRewardKey,
            LevelComplexity.SuperHard => _superHardRewardKey,
            _ => throw new ArgumentOutOfRangeException(
                nameof(complexity), $"#LevelDialogController# - value _levelComplexity - {complexity} not supported"),
        };
        if (key.Length > 0 && _rewardText is not null)
            _rewardText.Value = _localization.GetText(key);
        _rewardText?.SceneObject.SetActive(key.Length > 0);
        _rewardButton?.SetActive(key.Length > 0);
    }

    private void ShowHeader(LevelComplexity complexity)
    {
        if (_headerText is not null && _headers.Find(header => header.LevelComplexity == complexity) is { } header)
            _headerText.Value = string.Format(_localization.GetText(header.LocalizationKey), _levelsChart.MainGameStage.CurrentValue);
    }

    private void ShowGoal(IGoal goal)
    {
        if (_goalDescription is not null && string.IsNullOrWhiteSpace(_localization.GetText(goal.GoalStartDescription)))
            Log.Error($"Can't find start description for goal with id {goal.Id} for quest {goal.ParentQuestId}");
        ShowTexts(goal.GoalTitle, goal.GoalStartDescription);
        _narrative?.SetActive(true);
    }

    private void ShowTexts(string titleKey, string descriptionKey)
    {
        if (_goalTitle is not null && titleKey.Length > 0)
            _goalTitle.Value = _localization.GetText(titleKey);
        if (_goalDescription is not null && descriptionKey.Length > 0)
            _goalDescription.Value = _localization.GetText(descriptionKey);
    }
}
