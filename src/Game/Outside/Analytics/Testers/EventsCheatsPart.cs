using Orvat.Framework.Cheats;
using Orvat.Framework.Platforms;

namespace Orvat.HollinOfUsko.Analytics;

/// <summary>Shows testers what others were told, the latest first. A press writes all of it to the log.</summary>
public sealed class EventsCheatsPart(Container container, EventJournal journal, IDeviceId deviceId) : BaseCheatsPart
{
    private const string Category = "Tech/Analytics/Events";

    private CollectingHere? _collecting;

    public override void Dispose()
    {
        _collecting?.Dispose();
        base.Dispose();
    }

    [Cheat]
    public IEnumerable<CheatItem> Entries() =>
    [
        Toggle(Category, "Collect here, as a true collector would", () => _collecting is not null, Collect),
        Button(Category, "What Firebase knows of the player", () => Log.Info(journal.UserProperties)),
        Button(Category, "Forget them", () =>
        {
            journal.Clear();
            ModuleCheats.RebuildCheatsPanelView();
        }),
    ];

    [CheatsGroup(Category, ViewType = GroupViewType.VerticalList, UpdateType = DataUpdateType.OnRequest)]
    public IEnumerable<CheatItem> Events()
    {
        if (_collecting is not null)
            yield return Button("", $"{_collecting.Count} have arrived", ModuleCheats.RebuildCheatsPanelView);
        foreach (var entry in journal.Entries)
            yield return Button("", entry.ToString(), () => Log.Info(entry.Text));
    }

    private void Collect(bool isOn)
    {
        _collecting?.Dispose();
        _collecting = isOn ? new CollectingHere(container.Resolve<AnalyticsAssistant>(), deviceId) : null;
        ModuleCheats.RebuildCheatsPanelView();
    }
}
