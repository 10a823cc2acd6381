/*
 * Stores one giver's task and shows a bubble for it. The Set methods keep the task and a way to
 * find its template; UpdateBubbleViewVisibility later loads the template, shows the view and
 * lights a goal's place. So a task has to be set before the call that makes it visible. Clearing
 * the task, hiding and destroying all go through RemoveBubble, which takes away view and light
 * together.
 */
using Orvat.DeveVudodad.Quests;
using Orvat.DeveVudodad.SideCharacterQuests;
using Orvat.Framework;
using Orvat.Framework.Gui;

namespace Orvat.DeveVudodad.City.Impl;

/// <summary>Lets a bubble float over a giver while there is a task, with a light on the place of a goal, and only then lets the giver be touched.</summary>
public sealed class QuestGiverBubbleController : FrameworkBehaviour<CityModule>, IGoalQuestGiverBubbleController, ISideCharacterQuestGiverBubbleController
{
    /// <summary>Between what stands there and the bubble's tail, in the world.</summary>
    private const float Gap = 0.12f;

    [Inject] private CityModule _cityModule = null!;
    [Inject] private CityResourcesProvider _resources = null!;
    [Inject] private IGui _gui = null!;

    /// <summary>What the bubble floats over. It comes down to a ruin; its own place is for what is built there one day.</summary>
    [Authored] private SceneObject[] _looks = [];

    private object? _task;
    private Func<SceneObject?> _findTemplate = () => null;
    private IView? _bubble;
    private SceneObject? _light;
    private float? _height;

    [Authored] public Transform BubbleReferenceTransform { get; private set; } = null!;

    public bool IsQuestGiverActive => _task is not null;

    /// <summary>
    /// The template is looked up only while a task is set, so goal is not null when the lambda
    /// runs.
    /// </summary>
    public void SetGoal(IGoal? goal) => SetTask(goal, () => _resources.GetQuestGiverBubbleByGoalIconId(goal!.GoalStandardIconId));

    public void SetSideCharacterQuest(ISideCharacterQuest? sideCharacterQuest) => 
        SetTask(sideCharacterQuest, () => _resources.GetQuestGiverBubbleByGoalIconId(sideCharacterQuest!.StandardIconId));

    public void SetTournament() => SetTask(GetComponent<IQuestGiver>(), () => _resources.TournamentBubbleTemplate);

    public void UpdateBubbleViewVisibility(bool isVisible)
    {
        SetTouchable(isVisible);
        if (!isVisible)
            RemoveBubble();
        else if (_task is not null && _bubble is null && _findTemplate() is { } template)
        {
            // The reference point is moved first, because the view is given it as its anchor.
            ComeDown();
            _bubble = _gui.ShowView(template, _cityModule.CityLayer, dataProvider: new DataProvider(_task, BubbleReferenceTransform, GetComponent<IQuestGiver>()));
            if (_task is IGoal)
                _light = _resources.WishLight?.Create(SceneObject);
        }
    }

    protected override void OnDestroy() => RemoveBubble();

    private void SetTask(object? task, Func<SceneObject?> findTemplate)
    {
        (_task, _findTemplate) = (task, findTemplate);
        if (task is null)
            RemoveBubble();
        // A new task alone doesn't make the giver touchable; that waits for a bubble.
        SetTouchable(_bubble is not null);
    }

    private void ComeDown()
    {
        var parts = _looks.SelectMany(look => look.GetComponentsInChildren<SpriteRenderer>()).Where(part => part is { IsRunning: true, Sprite: not null }).ToArray();
        if (parts.Length == 0)
            return;
        var place = BubbleReferenceTransform.Position;
        // Measured once, before the point is first moved. Measured again later, it would take the
        // lowered place for the full height, and the bubble couldn't rise as the building grows.
        _height ??= place.Y - Transform.Position.Y;
        // With the giver at Y 2 and the point at Y 5, the height is 3. A ruin whose sprites end at
        // 3.4 puts the bubble at 3.52; a building that ends at 6 leaves it at 5.
        BubbleReferenceTransform.Position = place with { Y = Math.Min(Transform.Position.Y + _height.Value, parts.Max(part => part.Bounds.Max.Y) + Gap) };
    }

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
