/*
 * Marks the place where the next quest is awaited and floats a bubble with a clock over it.
 * TimerQuestGiver.Init also arms the controller beside it, but the bubble opens only when
 * UpdateBubbleViewVisibility is called with true. The controller hands its reference transform to
 * the view as data, and the bubble takes it as its anchor. The time comes by another way: the
 * bubble asks for the waiting timer when it wakes.
 */
using Orvat.DeveVudodad.Quests;
using Orvat.DeveVudodad.Quests.Data;
using Orvat.Framework;
using Orvat.Framework.Gui;
using Orvat.HollinOfUsko.Gui.Impl;

namespace Orvat.DeveVudodad.City.Impl;

/// <summary>Shows where the story goes on once the next quest's day has come. There is nothing to do there before.</summary>
public sealed class TimerQuestGiver : Component, ITimerQuestGiver
{
    /// <summary>
    /// Only Init writes it, so IsTaskExist is false before that call and true after it.
    /// </summary>
    private bool _isWaiting;

    public QuestGiverType QuestGiverType { get; private set; }

    public int Id { get; private set; }

    public SceneObject GiverObject => SceneObject;

    public IQuestGiverBubbleController? QuestGiverBubbleController { get; private set; }

    public bool IsTaskExist() => _isWaiting;

    public void Init(QuestGiverTypeIdPair pair)
    {
        (_isWaiting, QuestGiverType, Id) = (true, pair.Type, pair.Id);
        var bubble = GetComponent<ITimerQuestGiverBubbleController>();
        bubble?.Init();
        QuestGiverBubbleController = bubble;
    }

    public void ShowGoalStartPoint(string? from, Action? onComplete)
    {
    }
}

/// <summary>Lets the bubble with the clock float over such a place.</summary>
public sealed class TimerQuestGiverBubbleController : FrameworkBehaviour<CityModule>, ITimerQuestGiverBubbleController
{
    [Inject] private CityModule _cityModule = null!;
    [Inject] private CityResourcesProvider _resources = null!;
    [Inject] private IGui _gui = null!;

    [Authored, GoalIconId] private QuestGoalIconId _standardIconId = QuestGoalIconId.TimerQuest;

    private IView? _bubble;

    [Authored] public Transform BubbleReferenceTransform { get; private set; } = null!;

    public bool IsQuestGiverActive { get; private set; }

    public void Init() => IsQuestGiverActive = true;

    public void UpdateBubbleViewVisibility(bool isVisible)
    {
        // Hiding works at any time, while showing needs an earlier Init and a template for the
        // icon. The test for an open bubble matters when true comes twice: a second view would
        // replace the first in _bubble, and the first could no longer be removed.
        if (!isVisible)
            RemoveBubble();
        else if (IsQuestGiverActive && _bubble is null && _resources.GetQuestGiverBubbleByGoalIconId((int)_standardIconId) is { } template)
            _bubble = _gui.ShowView(template, _cityModule.CityLayer, dataProvider: new DataProvider(BubbleReferenceTransform));
    }

    /// <summary>
    /// The view was opened in the city's layer through the gui, so it is taken away here
    /// explicitly.
    /// </summary>
    protected override void OnDestroy() => RemoveBubble();

    private void RemoveBubble()
    {
        if (_bubble is not null)
            _gui.RemoveView(_bubble);
        // Forgetting the view lets the next call with true open a new one, and makes a second
        // removal do nothing.
        _bubble = null;
    }
}

/// <summary>The bubble with the clock. A tap on it tells how long the player still waits.</summary>
public sealed class TimerQuestGiverBubble : BubbleHint, IDataConsumer
{
    [Inject] private CityModule _cityModule = null!;
    [Inject] private IQuestsTimersDataProvider _timersDataProvider = null!;

    public void SetData(IDataProvider? dataProvider)
    {
        if (dataProvider?.GetData<Transform>() is { } anchor)
            GetComponent<IDynamicObjectGui>()?.Initialize(anchor);
    }

    protected override void OnWake()
    {
        // If no quest is waiting, the hint gets an empty provider instead of a timer.
        Initialize(_timersDataProvider.TryGetWaitingQuestTimer(out _, out var timer) ? new DataProvider(timer) : new DataProvider(), false);
        base.OnWake();
    }

    protected override void ShowBubbleHint()
    {
        // A tap on the clock counts as touching a city object with a quest, just as a tap on a
        // SideCharacterQuestGiver does.
        _cityModule.OnCityObjectWithQuestTouch();
        base.ShowBubbleHint();
    }
}
