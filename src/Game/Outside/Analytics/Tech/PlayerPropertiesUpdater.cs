/*
 * Keeps Firebase's user properties in step with the session, the tweaks, the segment, the win
 * streak and the progress. Initialize sends the first three as they are now and then listens to
 * the sources, each of which leads to a small method that sends its properties again. Listening
 * takes two forms, event handlers and subscriptions kept in a list, and Dispose has to undo both.
 */
using Orvat.Analytics.Tech;
using Orvat.DeveVudodad.MegaPinWheelModule;
using Orvat.DeveVudodad.Quests;
using Orvat.Framework.Analytics;
using Orvat.HollinOfUsko.M3Segmentation;
using Orvat.HollinOfUsko.Saves;
using Orvat.HollinOfUsko.WinStreak;
using R3;

namespace Orvat.HollinOfUsko.Analytics;

/// <summary>Lets Firebase know how far the player is, and how the game treats them.</summary>
public sealed class PlayerPropertiesUpdater(
    ITechAnalytics techAnalytics, ISaveStateProvider saveStateProvider, SignalBus signalBus, AnalyticsAssistant hub, CommonDataProvider commonData,
    AnalyticsProgress progress, IGameProgressData gameProgress, IMatch3Segmentation segmentation, IWinStreak winStreak, IMegaPinwheel megaPinwheel)
    : IInitializable, IDisposable
{
    private readonly List<IDisposable> _subscriptions = [];

    public void Initialize()
    {
        // The handlers and the session signal run only at the next change, so the present values
        // are sent by hand first.
        UpdateSessionGuidProperty(saveStateProvider.AnalyticsSave.CurrentSessionGuid);
        UpdateTweaksHashProperty();
        UpdateM3SegmentProperty(segmentation.GetCurrentSegment());
        hub.OnTweaksHashChanged += UpdateTweaksHashProperty;
        segmentation.OnSegmentChanged += UpdateM3SegmentProperty;
        _subscriptions.Add(winStreak.CurrentWinStreakStage.Subscribe(_ => UpdateWinStreakProperties()));
        // R3 watches this flag by comparing its value again and again, so the pinwheel needs no
        // event of its own.
        _subscriptions.Add(Observable.EveryValueChanged(megaPinwheel, orb => orb.IsMegaPinwheelEnabled).Subscribe(_ => UpdateWinStreakProperties()));
        _subscriptions.Add(gameProgress.PassedLevels.Subscribe(SetUserProgress));
        _subscriptions.Add(signalBus.Subscribe<OnSessionStartSignal>(signal => UpdateSessionGuidProperty(signal.SessionGuid)));
    }

    public void Dispose()
    {
        _subscriptions.ForEach(subscription => subscription.Dispose());
        // This must name the same method that Initialize added; otherwise the hub would go on
        // calling this object.
        hub.OnTweaksHashChanged -= UpdateTweaksHashProperty;
        segmentation.OnSegmentChanged -= UpdateM3SegmentProperty;
    }

    /// <summary>
    /// The chapter has no subscription of its own, so it is read again whenever a number of passed
    /// levels arrives.
    /// </summary>
    private void SetUserProgress(int levels)
    {
        techAnalytics.SetUserProperty("levels_passed", $"{levels}");
        techAnalytics.SetUserProperty("chapter", progress.Chapter);
    }

    private void UpdateSessionGuidProperty(string guid) => techAnalytics.SetUserProperty("session_guid", guid);

    private void UpdateTweaksHashProperty() => techAnalytics.SetUserProperty("game_tweaks_hash", commonData.Tweaks.GetHash());

    private void UpdateM3SegmentProperty(string segment) => techAnalytics.SetUserProperty("m3_segment", segment);

    private void UpdateWinStreakProperties()
    {
        // Both texts come from one reading, so the two properties agree whichever source called.
        var (stage, isSuperColorOrb) = winStreak.GetWinStreakAnalyticsData();
        techAnalytics.SetUserProperty("win_streak_level", stage);
        techAnalytics.SetUserProperty("is_super_color_orb", isSuperColorOrb);
    }
}
