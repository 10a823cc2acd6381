using Engine.UI;
using Orvat.DeveVudodad.LevelSelectors;
using Orvat.DeveVudodad.Quests;
using Orvat.Framework;

namespace Orvat.DeveVudodad.City.Impl;

/// <summary>Makes an object or a person the giver of a goal: a tap opens its next level.</summary>
public sealed class QuestGiver : FrameworkBehaviour<CityModule>, IGoalQuestGiver, IPointerClick
{
    [Inject] private CityModule _cityModule = null!;
    [Inject] private ILevelSelectors _levelSelectors = null!;
    [Inject] private IQuests _quests = null!;

    private IGoal? _goal;
    private string _from = "";

    public QuestGiverType QuestGiverType { get; private set; }

    public int Id { get; private set; }

    public SceneObject GiverObject => SceneObject;

    public IQuestGiverBubbleController? QuestGiverBubbleController { get; private set; }

    public bool IsTaskExist() => _goal is not null;

    public void Init(IGoal? goal, QuestGiverType type, int id, string from)
    {
        _goal = goal;
        _from = from;
        QuestGiverType = type;
        Id = id;
        var bubble = GetComponent<IGoalQuestGiverBubbleController>();
        bubble?.SetGoal(goal);
        QuestGiverBubbleController = bubble;
    }

    public void ShowGoalStartPoint(string? from, Action? onComplete)
    {
        if (_goal is null)
            return;
        _levelSelectors.CurrentSelectedLevelGoal.Value = _goal;
        _levelSelectors.ShowGoalLevelStartView(_goal, from ?? _from);
    }

    /// <summary>Also a tap on the bubble.</summary>
    public void OnPointerClick(PointerEvent what)
    {
        if (_goal is null)
            return;
        if (_quests.IsTaskAutocompleteEnabled && !_goal.IsStoryObjectGoal)
        {
            _quests.AutocompleteGoal(_goal);
            return;
        }
        _cityModule.OnCityObjectWithQuestTouch();
        ShowGoalStartPoint(null, null);
    }
}
