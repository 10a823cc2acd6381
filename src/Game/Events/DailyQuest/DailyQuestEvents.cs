using Orvat.Framework.Analytics;

namespace Orvat.DeveVudodad.LiveOps.Impl.DailyQuest;

/// <summary>A step of what the player does with the tasks of the day has ended.</summary>
/// <param name="DlgType">Which step.</param>
/// <param name="Stages">How far the tasks are, as JSON.</param>
public sealed record DlgDailyQuestSignal(
    string Type, string Name, string DlgType, string From, string FromDetails, string Exit, string Stages, WindowVisit Visit)
{
    /// <summary>For a window that got its data as the quest hands it out.</summary>
    public static DlgDailyQuestSignal Create(
        DailyQuestActionAnalytics? quest, OfferWindowAnalyticsData? origin, string dlgType, string exit, string stages, WindowVisit visit) =>
        new(quest?.Type ?? "", quest?.ActionName ?? "", dlgType, origin?.From == "map" ? "map" : "auto", origin?.FromDetails ?? "", exit, stages, visit);
}

[Event("dlg_daily_quest", Firebase = "type name dlg_type step_time from from_details exit", Forced = true)]
public sealed record DlgDailyQuest(
    int StepTime, string TapInfo, string Type, string Name, string DlgType, [OneOf("map", "auto")] string From, string FromDetails,
    [OneOf("close", "unknown", "other_tab", "other")] string Exit, string Stages) : EventData;

public static class DailyQuestEvents
{
    public static void BindDailyQuestEvents(this Container container)
    {
        container.DeclareSignal<DlgDailyQuestSignal>(mayBeUnheard: true);
        container.BindEvent<DlgDailyQuestSignal>(signal => new DlgDailyQuest(
            signal.Visit.StepTime, signal.Visit.GetTaps(), signal.Type, signal.Name, signal.DlgType, signal.From, signal.FromDetails, signal.Exit, signal.Stages));
    }
}
