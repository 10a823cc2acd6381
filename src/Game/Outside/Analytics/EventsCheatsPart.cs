using Engine.Injection;
using Orvat.Framework.Cheats;

namespace Orvat.HollinOfUsko.Analytics;

/// <summary>Shows each event a blink after it happened. The first look at the page begins to listen.</summary>
public sealed class EventsCheatsPart(Container container, EventJournal journal) : BaseCheatsPart
{
    private const string Category = "Tech/Analytics/Events";

    private bool _isListening;

    public override void Dispose()
    {
        journal.Changed -= ModuleCheats.RebuildCheatsPanelView;
        base.Dispose();
    }

    [Cheat]
    public IEnumerable<CheatItem> Entries() => [Button(Category, "Forget them", journal.Clear)];

    [CheatsGroup(Category, ViewType = GroupViewType.VerticalList, UpdateType = DataUpdateType.OnRequest)]
    public IEnumerable<CheatItem> Events()
    {
        Listen();
        return journal.Entries.Select(entry => Button(
            "", $"{entry.Time:HH:mm:ss}  {entry.Name}  {entry.Receivers}{(entry.Refusals.Count > 0 ? $"  !{entry.Refusals.Count}" : "")}", () => Log.Info(entry.Text)));
    }

    private void Listen()
    {
        if (_isListening)
            return;
        _isListening = true;
        container.Resolve<AnalyticsAssistant>();
        journal.Changed += ModuleCheats.RebuildCheatsPanelView;
    }
}
