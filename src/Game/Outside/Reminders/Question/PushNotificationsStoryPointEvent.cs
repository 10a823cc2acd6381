using Orvat.DeveVudodad.LevelSelectors;
using Orvat.DeveVudodad.Match3;
using Orvat.DeveVudodad.StoryPoints;
using Orvat.DeveVudodad.Tokens;
using Orvat.Framework;
using Orvat.Framework.Gui;
using R3;

namespace Orvat.HollinOfUsko.PushNotification.Impl;

/// <summary>It is time to ask whether reminders may come.</summary>
public sealed class ShowPushNotificationsPermissionStoryPointEvent(PushNotificationsPermissionWindowData data) : IStoryPointEvent
{
    public StoryPointEventType StoryPointEventType => StoryPointEventType.SHOW_PUSH_NOTIFICATIONS_PERMISSION;

    public IDataProvider GetDataProvider() => new DataProvider(data);
}

public sealed class ShowPushNotificationsPermissionStoryPointEventExecutor : WindowStoryPointEventExecutor<PushNotificationsPermissionFlow>
{
    [Inject] private PushNotificationsPermissionFlow _flow = null!;
    [Inject] private PushNotificationsPermissionSettings _settings = null!;
    [Inject] private IViewStack _viewStack = null!;
    [Inject] private QuietMoment _quietMoment = null!;

    protected override Task Show(IDataProvider? data)
    {
        if (!_quietMoment.IsPlayerFree)
            return Task.CompletedTask;
        _flow.RegisterWindowShown();
        return _viewStack.ShowModalView(new ViewData(_settings.WindowTemplate, LayersId.Main, data));
    }
}

/// <summary>Has the question asked when the player comes home from a level, or when endless lives are over.</summary>
public sealed class PushNotificationsStoryPointEventSender(
    PushNotificationsPermissionEligibility eligibility, ILevelSelectors levelSelectors, IMatch3Module match3Module, IStoryPointEvents storyPointEvents, ITokens tokens,
    QuietMoment quietMoment) : IInitializable, IDisposable
{
    private IDisposable? _livesUnlimitedAmountSubscription;

    public void Initialize()
    {
        storyPointEvents.OnBeforeRunStoryPointEvents += OnBeforeRunStoryPointEvents;
        levelSelectors.OnLoadSelectorScene += OnLoadSelectorScene;
        _livesUnlimitedAmountSubscription = tokens.GetTokenById((int)TokenId.LivesUnlimited)?.Amount.Skip(1).Subscribe(OnLivesUnlimitedAmountChanged);
    }

    public void Dispose()
    {
        _livesUnlimitedAmountSubscription?.Dispose();
        storyPointEvents.OnBeforeRunStoryPointEvents -= OnBeforeRunStoryPointEvents;
        levelSelectors.OnLoadSelectorScene -= OnLoadSelectorScene;
    }

    public bool TryAddPushNotificationsStoryPointEvent()
    {
        if (!eligibility.CanShow() || storyPointEvents.Any(IsQuestion) || storyPointEvents.AnyInQueue(IsQuestion))
            return false;
        storyPointEvents.AddStoryPointEvent(new ShowPushNotificationsPermissionStoryPointEvent(eligibility.CreateWindowData()), false);
        return true;
    }

    private static bool IsQuestion(IStoryPointEvent waiting) => waiting is ShowPushNotificationsPermissionStoryPointEvent;

    private void OnLoadSelectorScene() => TryAddPushNotificationsStoryPointEvent();

    private void OnLivesUnlimitedAmountChanged(int amount)
    {
        if (amount < 1 && !match3Module.IsMatch3SceneOpened && TryAddPushNotificationsStoryPointEvent())
            storyPointEvents.RunStoryPointEventsForcefully(false);
    }

    /// <summary>What is taken back comes again after another level.</summary>
    private void OnBeforeRunStoryPointEvents()
    {
        if (!eligibility.CanShow() || !quietMoment.IsThere())
            storyPointEvents.ExcludeEventsOfType<ShowPushNotificationsPermissionStoryPointEvent>();
    }
}
