/*
 * Holds the goal that a giver in the scene offers and turns a tap into the way there. Init
 * supplies the goal and hands it on to the bubble controller on the same object, if there is one.
 * Subclasses decide in ShowGoalStartPoint where the tap leads.
 */
using Engine.UI;
using Orvat.DeveVudodad.Quests;
using Orvat.Framework;

namespace Orvat.DeveVudodad.City.Impl;

/// <summary>Whoever in a scene asks for something. A tap on them leads there, as one on their bubble does.</summary>
public abstract class GoalQuestGiver : FrameworkBehaviour<CityModule>, IGoalQuestGiver, IPointerClick
{
    [Inject] private CityModule _cityModule = null!;

    public QuestGiverType QuestGiverType { get; private set; }

    public int Id { get; private set; }

    public SceneObject GiverObject => SceneObject;

    public IQuestGiverBubbleController? QuestGiverBubbleController { get; private set; }

    [Inject]
    protected IQuests Quests { get; private set; } = null!;

    protected IGoal? Goal { get; private set; }

    protected string From { get; private set; } = "";

    public bool IsTaskExist() => Goal is not null;

    public void Init(IGoal? goal, QuestGiverType type, int id, string from)
    {
        Goal = goal;
        From = from;
        QuestGiverType = type;
        Id = id;
        var bubble = GetComponent<IGoalQuestGiverBubbleController>();
        bubble?.SetGoal(goal);
        QuestGiverBubbleController = bubble;
    }

    public abstract void ShowGoalStartPoint(string? from, Action? onComplete);

    public void OnPointerClick(PointerEvent what)
    {
        if (Goal is null)
            return;
        // With autocompletion on, a tap has the goal completed instead of opening it. Goals of
        // story objects are left out and still lead to their place.
        if (Quests.IsTaskAutocompleteEnabled && !Goal.IsStoryObjectGoal)
        {
            Quests.AutocompleteGoal(Goal);
            return;
        }
        _cityModule.OnCityObjectWithQuestTouch();
        // A tap names no origin: QuestGiver then falls back on From, and QuestGiverStoryObject
        // takes the level as not awaited.
        ShowGoalStartPoint(null, null);
    }
}
