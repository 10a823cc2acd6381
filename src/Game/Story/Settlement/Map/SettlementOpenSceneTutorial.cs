using Orvat.DeveVudodad.City;
using Orvat.DeveVudodad.CutScenes.Impl;
using Orvat.DeveVudodad.StoryPoints;
using Orvat.DeveVudodad.Tutorials;
using Orvat.Framework;
using Orvat.Framework.Graphs;
using Orvat.Framework.Gui;

namespace Orvat.HollinOfUsko.Settlement.Impl;

/// <summary>
/// Shows once at home where coins become houses, as the last event of a calm visit: to players who can pay for the first one and have not found the way.
/// </summary>
public sealed class SettlementOpenSceneTutorial(
    SettlementModule settlement, SettlementResourcesProvider resources, IStoryPointEvents storyPointEvents, ICutScenesSavesPart cutScenesSave,
    CutScenesResourcesProvider cutScenesResources, ITutorial tutorial, IViewStack viewStack, ICitySceneController cityScenes)
    : IStoryPointEvent, IInitializable, IDisposable
{
    public StoryPointEventType StoryPointEventType => StoryPointEventType.SHOW_SETTLEMENT_OPEN_SCENE_TUTORIAL;

    private bool IsDue =>
        settlement is { IsTriggerLevelCompleted: true, IsAbleToUpgradeAnyBuilding: true }
        && !cutScenesResources.IsTutorialBlocked
        && !cutScenesSave.WasCutSceneShown(resources.WayLesson.Name)
        && !cutScenesSave.WasCutSceneShownForFirstSceneOpening(resources.SettlementLoadData.SceneData.SceneName);

    /// <summary>By now there may be nothing to show any more, or a window over it that the player has opened; and not all places of the story are home.</summary>
    public IDataProvider GetDataProvider() =>
        new DataProvider(
            IsDue && cityScenes.IsCitySceneOpened() && tutorial.HasRoomForLesson && viewStack.CurrentGuiItem.CurrentValue is null ? resources.WayLesson : null);

    public void Initialize() => storyPointEvents.OnStartInitStoryPointEventsController += AddIfDue;

    public void Dispose() => storyPointEvents.OnStartInitStoryPointEventsController -= AddIfDue;

    private void AddIfDue()
    {
        if (IsDue)
            storyPointEvents.AddStoryPointEvent(this, false);
    }
}

/// <summary>Whether the player goes to the settlement, which is open to them from now on whatever else home has to tell.</summary>
public sealed class CheckCitySettlementTouch : FrameworkConditionTask<ISettlement>
{
    [Inject] private ISettlement _settlement = null!;

    private bool _isTouched;

    protected override void OnEnable()
    {
        _settlement.SetTutorialTouchAsExpected();
        _settlement.OnSettlementTouchEvent += OnTouched;
    }

    protected override void OnDisable() => _settlement.OnSettlementTouchEvent -= OnTouched;

    protected override bool OnCheck()
    {
        var isTouched = _isTouched;
        _isTouched = false;
        return isTouched;
    }

    private void OnTouched() => _isTouched = true;
}
