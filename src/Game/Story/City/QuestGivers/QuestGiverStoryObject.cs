using Engine.UI;
using Orvat.DeveVudodad.LevelSelectors.Impl;
using Orvat.DeveVudodad.Quests;
using Orvat.DeveVudodad.Quests.Data;
using Orvat.Framework;
using Orvat.Framework.Scenes;

namespace Orvat.DeveVudodad.City.Impl;

/// <summary>Leads to another place of the story, as long as somebody wants something there.</summary>
public sealed class QuestGiverStoryObject : FrameworkBehaviour<CityModule>, IGoalQuestGiver, IPointerClick
{
    [Inject] private IQuests _quests = null!;
    [Inject] private CityModule _cityModule = null!;
    [Inject] private IScenes _scenes = null!;
    [Inject] private LevelSelectorsResourcesProvider _levelSelectorsResourcesProvider = null!;

    [Authored] private StoryPointId _storyPointId = default;

    private IGoal? _goal;

    public QuestGiverType QuestGiverType { get; private set; }

    public int Id { get; private set; }

    public SceneObject GiverObject => SceneObject;

    public IQuestGiverBubbleController? QuestGiverBubbleController { get; private set; }

    public bool IsTaskExist() => _goal is not null;

    public void Init(IGoal? goal, QuestGiverType type, int id, string from)
    {
        _goal = goal;
        QuestGiverType = type;
        Id = id;
        var bubble = GetComponent<IGoalQuestGiverBubbleController>();
        bubble?.SetGoal(goal);
        QuestGiverBubbleController = bubble;
    }

    public void ShowGoalStartPoint(string? from, Action? onComplete)
    {
        if (_scenes.LoadingSceneData is not null || _levelSelectorsResourcesProvider.GetStoryPointDataProvider((int)_storyPointId)?.SceneLoadData is not { } place)
            return;
        if (_goal is { IsStoryObjectGoal: true, Id: 0 })
            _quests.MarkGoalNotificationAsWatched(_goal.ParentQuestId, _goal.Id);
        _scenes.TryLoadScene(place, () =>
        {
            onComplete?.Invoke();
            return Task.CompletedTask;
        }).Forget();
    }

    public void OnPointerClick(PointerEvent what)
    {
        if (_goal is null)
            return;
        _cityModule.OnCityObjectWithQuestTouch();
        ShowGoalStartPoint(null, null);
    }
}
