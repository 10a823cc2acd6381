using Orvat.DeveVudodad.Quests;
using Orvat.Framework;
using Orvat.Framework.Gui;

namespace Orvat.DeveVudodad.City.Impl;

/// <summary>Lets a bubble float over a giver while there is a goal, with a light on the place, and only then lets the giver be touched.</summary>
public sealed class QuestGiverBubbleController : FrameworkBehaviour<CityModule>, IGoalQuestGiverBubbleController
{
    [Inject] private CityModule _cityModule = null!;
    [Inject] private CityResourcesProvider _resources = null!;
    [Inject] private IGui _gui = null!;

    private IGoal? _goal;
    private IView? _bubble;
    private SceneObject? _light;

    [Authored] public Transform BubbleReferenceTransform { get; private set; } = null!;

    public bool IsQuestGiverActive => _goal is not null;

    public void SetGoal(IGoal? goal)
    {
        _goal = goal;
        if (goal is null)
            RemoveBubble();
        SetTouchable(false);
    }

    public void UpdateBubbleViewVisibility(bool isVisible)
    {
        SetTouchable(isVisible);
        if (!isVisible)
            RemoveBubble();
        else if (_goal is not null && _bubble is null && _resources.GetQuestGiverBubbleByGoalIconId(_goal.GoalStandardIconId) is { } template)
        {
            _bubble = _gui.ShowView(template, _cityModule.CityLayer, dataProvider: new DataProvider(_goal, BubbleReferenceTransform, GetComponent<IGoalQuestGiver>()));
            _light = _resources.WishLight?.Create(SceneObject);
        }
    }

    protected override void OnDestroy() => RemoveBubble();

    private void SetTouchable(bool isTouchable)
    {
        if (GetComponent<Collider>() is { } shape)
            shape.TakesPointers = isTouchable;
    }

    private void RemoveBubble()
    {
        if (_bubble is not null)
            _gui.RemoveView(_bubble);
        _bubble = null;
        _light?.Destroy();
        _light = null;
    }
}
