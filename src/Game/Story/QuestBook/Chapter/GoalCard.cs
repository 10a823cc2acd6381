using System.Globalization;
using Engine.UI;
using Orvat.Framework;
using Orvat.Framework.Localization;

namespace Orvat.DeveVudodad.Quests.Impl.QuestsAggregator;

/// <summary>What a goal's card shows. Other components beside the <see cref="GoalCard"/> may take it, too.</summary>
/// <param name="Goal">The goal.</param>
/// <param name="IsAllCardButton">A tap anywhere on the card starts the goal.</param>
/// <param name="IsGoalImageShowed">The card has the goal's picture.</param>
/// <param name="IsBuyButtonShowed">The card has a button of its own.</param>
public sealed record GoalCardInitializationData(Goal Goal, bool IsAllCardButton, bool IsGoalImageShowed, bool IsBuyButtonShowed);

/// <summary>A goal that the player can play now. A tap starts it.</summary>
public sealed class GoalCard : FrameworkBehaviour<IQuests>, IDataConsumer<GoalCardInitializationData>
{
    private const string COUNTER_TEXT_TEMPLATE = "<color=#{2}>{0}</color>/<color=#{3}>{1}</color>";

    [Inject] private ILocalization _localization = null!;
    [Inject] private QuestsResourcesProvider _questsResourcesProvider = null!;

    [Authored] private Image _playGoalImage = null!;
    [Authored] private Text _goalTitleText = null!;
    [Authored] private Text? _stageText = null;
    [Authored] private Text? _numberOfStagesText = null;
    [Authored] private Color _currentNumColor = Color.White;
    [Authored] private Color _totalNumColor = Color.White;
    [Authored] private Button? _allCardButton = null;
    [Authored] private Button? _buyButton = null;
    [Authored] private GoalProgressBar? _progressBar = null;

    private Button? _usedButton;
    private QuestGoalPair _questGoalPair;

    public event Action<QuestGoalPair>? OnCardClick;

    public Goal? Goal { get; private set; }

    public void SetData(GoalCardInitializationData data)
    {
        var goal = Goal = data.Goal;
        _questGoalPair = new QuestGoalPair(goal.ParentQuestId, goal.Id);
        _playGoalImage.SceneObject.SetActive(data.IsGoalImageShowed);
        if (_questsResourcesProvider.GetGoalIconById(goal.GoalStandardIconId) is { } icon)
            _playGoalImage.Sprite = icon;
        if (goal.GoalTitle.Length > 0)
            _goalTitleText.Value = _localization.GetText(goal.GoalTitle);
        if (_numberOfStagesText is not null)
            _numberOfStagesText.Value = goal.NumberOfStages.ToString(CultureInfo.CurrentCulture);
        if (_stageText is not null)
            _stageText.Value = string.Format(
                CultureInfo.CurrentCulture, COUNTER_TEXT_TEMPLATE, goal.CurrentStage, goal.NumberOfStages,
                Hex(goal.CurrentStage == goal.NumberOfStages ? _totalNumColor : _currentNumColor), Hex(_totalNumColor));
        if (_progressBar is not null)
        {
            _progressBar.SceneObject.SetActive(!goal.GoalAggregatorViewData.DontShowProgressBar);
            _progressBar.Init(goal);
            _progressBar.UpdateProgressBar();
        }
        ChooseButton(data);
    }

    protected override void OnDestroy() => Listen(null);

    private static string Hex(Color color) => color.ToString()[1..];

    private void ChooseButton(GoalCardInitializationData data)
    {
        _buyButton?.SceneObject.SetActive(data.IsBuyButtonShowed);
        if (_allCardButton is not null)
            _allCardButton.Enabled = data.IsAllCardButton;
        Listen(data.IsAllCardButton ? _allCardButton : _buyButton);
    }

    /// <summary>The card is filled again for another goal.</summary>
    private void Listen(Button? button)
    {
        if (_usedButton is not null)
            _usedButton.Clicked -= OnClick;
        _usedButton = button;
        if (_usedButton is not null)
            _usedButton.Clicked += OnClick;
    }

    private void OnClick() => OnCardClick?.Invoke(_questGoalPair);
}
