/*
 * Brings an invitation to the player in two steps. The sender queues an event when a page is due,
 * after the selector scene loads or crystals are spent, and the executor later shows the window
 * and counts the invitation. Time passes between the two, so the sender can still drop the event
 * just before the queue runs, and the executor checks the connection and the moment again.
 */
using Orvat.DeveVudodad.LevelSelectors;
using Orvat.DeveVudodad.Match3;
using Orvat.DeveVudodad.StoryPoints;
using Orvat.DeveVudodad.Tokens;
using Orvat.Framework;
using Orvat.Framework.Gui;
using Orvat.Framework.Scenes;

namespace Orvat.HollinOfUsko.Community.Impl;

/// <summary>The player is invited to one of the town's pages.</summary>
public sealed class ShowPromoStoryPointEvent(ICommunityPromoChannel channel) : IStoryPointEvent
{
    public StoryPointEventType StoryPointEventType => StoryPointEventType.SHOW_PROMO;

    /// <summary>
    /// Carries the channel itself, which the executor takes out again by its interface.
    /// </summary>
    public IDataProvider GetDataProvider() => new DataProvider(channel);
}

public sealed class ShowPromoStoryPointEventExecutor : WindowStoryPointEventExecutor<ICommunityViewProvider>
{
    [Inject] private ICommunityViewProvider _viewProvider = null!;
    [Inject] private CommunityPromoCooldownSystem _cooldownSystem = null!;
    [Inject] private IInternetStatus _internetStatus = null!;
    [Inject] private QuietMoment _quietMoment = null!;

    protected override async Task Show(IDataProvider? data)
    {
        // Leaving before the invitation is counted keeps its cooldown as it was, so the page stays
        // due and can be queued again.
        if (data?.GetData<ICommunityPromoChannel>() is not { } promo || _internetStatus.States.HasFlag(InternetStates.NotAvailableInternet) || !_quietMoment.IsPlayerFree)
            return;
        // Counted before the window opens, since ShowView ends only when it is closed, and until
        // then FindDue would still name this page.
        _cooldownSystem.ProcessForceImpression(promo);
        await _viewProvider.ShowView(promo, CommunityPromoAnalyticsFrom.Trigger);
    }
}

/// <summary>Has the player invited on the way home from a level, or when crystals were spent.</summary>
public sealed class CommunityPromoStoryPointEventSender(
    ICommunityModule communityModule, CommunityPromoCooldownSystem cooldownSystem, ILevelSelectors levelSelectors, IMatch3Module match3Module, ITokens tokens,
    IStoryPointEvents storyPointEvents, IInternetStatus internetStatus, IViewStack viewStack, IScenes scenes, QuietMoment quietMoment) : IInitializable, IDisposable
{
    private readonly CancellationTokenSource _cts = new();

    public void Initialize()
    {
        // Without pages no event is listened to. Dispose may still remove the handlers, as
        // removing one that was never added does nothing.
        if (communityModule.CommunityPromoChannels.Count == 0)
            return;
        storyPointEvents.OnBeforeRunStoryPointEvents += OnBeforeRunStoryPointEvents;
        levelSelectors.OnLoadSelectorScene += OnLoadSelectorScene;
        tokens.OnTokenAmountChanged += OnTokenAmountChanged;
        internetStatus.OnInternetStatusRestored += OnInternetStatusRestored;
    }

    public void Dispose()
    {
        // Stops the connection check, and keeps an InviteAfterSpending that still waits from
        // queuing anything afterwards.
        _cts.Cancel();
        storyPointEvents.OnBeforeRunStoryPointEvents -= OnBeforeRunStoryPointEvents;
        levelSelectors.OnLoadSelectorScene -= OnLoadSelectorScene;
        tokens.OnTokenAmountChanged -= OnTokenAmountChanged;
        internetStatus.OnInternetStatusRestored -= OnInternetStatusRestored;
    }

    private bool TryAddPromoStoryPointEvent()
    {
        // Looking for a due page starts no cooldown; that is left to the executor.
        if (internetStatus.States.HasFlag(InternetStates.NotAvailableInternet) || cooldownSystem.FindDue() is not { } due)
            return false;
        storyPointEvents.AddStoryPointEvent(new ShowPromoStoryPointEvent(due), false);
        return true;
    }

    private void OnLoadSelectorScene()
    {
        // Not awaited, so the next line goes by the status known so far. If the connection returns
        // later, OnInternetStatusRestored runs the events.
        internetStatus.CheckAsync(_cts.Token).Forget();
        TryAddPromoStoryPointEvent();
    }

    /// <summary>What waits at home need not wait for the next visit.</summary>
    private void OnInternetStatusRestored()
    {
        if (!match3Module.IsMatch3SceneOpened && !internetStatus.States.HasFlag(InternetStates.NotAvailableInternet))
            storyPointEvents.RunStoryPointEventsForcefully(true);
    }

    private void OnTokenAmountChanged(int tokenId, int delta, string source)
    {
        // Only spending outside a level counts: a change of -5 crystals does, a gain or another
        // token doesn't.
        if (tokenId == (int)TokenId.Crystal && delta < 0 && !match3Module.IsMatch3SceneOpened)
            InviteAfterSpending().Forget();
    }

    private async Task InviteAfterSpending()
    {
        // Lets the windows that are still open close first, such as the one where the crystals
        // were spent.
        await viewStack.WaitForStackRelease();
        // The state may have changed during the wait, so it is checked only now. The attempt comes
        // last because it queues an event, which must not happen when one of the others fails.
        if (!_cts.IsCancellationRequested && !scenes.IsLoading && TryAddPromoStoryPointEvent())
            storyPointEvents.RunStoryPointEventsForcefully(false);
    }

    private void OnBeforeRunStoryPointEvents()
    {
        // Dropping the event leaves count and cooldown untouched, so the page is still due at the
        // next occasion.
        if (!quietMoment.IsThere(StoryPointEventType.UPDATE_SIDE_QUEST, StoryPointEventType.SHOW_PUSH_NOTIFICATIONS_PERMISSION))
            storyPointEvents.ExcludeEventsOfType<ShowPromoStoryPointEvent>();
    }
}
