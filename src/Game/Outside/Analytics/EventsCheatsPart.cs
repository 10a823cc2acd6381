using Orvat.Framework.Cheats;

namespace Orvat.HollinOfUsko.Analytics;

/// <summary>Shows testers what others were told, the latest first. A press writes all of it to the log.</summary>
public sealed class EventsCheatsPart(Container container, EventJournal journal) : BaseCheatsPart
{
    private const string Category = "Tech/Analytics/Events";

    /// <summary>Where testers are, somebody listens.</summary>
    public override void Init() => container.Resolve<AnalyticsAssistant>();

    [Cheat]
    public CheatItem Forget() => Button(Category, "Forget them", () =>
    {
        journal.Clear();
        ModuleCheats.RebuildCheatsPanelView();
    });

    [CheatsGroup(Category, ViewType = GroupViewType.VerticalList, UpdateType = DataUpdateType.OnRequest)]
    public IEnumerable<CheatItem> Events() => journal.Entries.Select(entry => Button("", entry.ToString(), () => Log.Info(entry.Text)));
}
