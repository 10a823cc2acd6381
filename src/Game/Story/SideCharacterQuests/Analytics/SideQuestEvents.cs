using Orvat.DeveVudodad.SideCharacterQuests;
using Orvat.DeveVudodad.SideCharacterQuests.Impl;
using Orvat.Framework.Analytics;

namespace Orvat.OpenApi.HollinOfUsko.Analytics.Model;

/// <summary>A window of the islanders' stories was left, or something was done in it.</summary>
/// <param name="Type">Whose story.</param>
[Event("dlg_side_quest", Firebase = "dlg_type type quest_id step_time from from_details exit sq_available sq_completed", Forced = true)]
public sealed record DlgSideQuest(
    int StepTime, string TapInfo, string DlgType, string Type, string QuestId, [OneOf("map", "bubble", "auto", "other")] string From, string FromDetails,
    [OneOf("close", "unknown", "other_tab", "back", "play", "other")] string Exit, int SqAvailable, int SqCompleted) : EventData;

public static class SideQuestEvents
{
    private static readonly string[] Openers = ["map", "bubble", "auto"];

    public static void BindSideQuestEvents(this Container container) => container.BindEvent<DlgSideQuestSignal, ISideQuestInventorySnapshotProvider>((signal, inventory) =>
    {
        var (available, completed) = inventory.GetSnapshot();
        return new DlgSideQuest(
            signal.Visit.StepTime, signal.Visit.GetTaps(), signal.DlgType, signal.Character, signal.QuestId,
            Openers.Contains(signal.Opening?.From) ? signal.Opening!.From : "other", signal.Opening?.FromDetails ?? "", signal.Exit, available, completed);
    });
}
