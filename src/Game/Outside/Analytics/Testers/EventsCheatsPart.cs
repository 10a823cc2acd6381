/*
 * Gives the cheats panel its controls for analytics and a list of the journal's entries. Entries
 * holds the switches and buttons, and Events makes one button for each journal entry. Both
 * switches go through Collect, which replaces the local collector and rebuilds the panel so that
 * it shows the new state.
 */
using Orvat.Analytics.Tech;
using Orvat.Framework.Analytics;
using Orvat.Framework.Cheats;
using Orvat.Framework.Platforms;

namespace Orvat.HollinOfUsko.Analytics;

/// <summary>Shows testers what others were told, the latest first. A press writes all of it to the log.</summary>
public sealed class EventsCheatsPart(
    Container container, EventJournal journal, IDeviceId deviceId, ITechAnalytics techAnalytics, TechnicalTagProvider technicalTag, RemoteSyncAnalyticsData attempts)
    : BaseCheatsPart
{
    private const string Category = "Tech/Analytics/Events";

    /// <summary>
    /// Null while both switches are off. As there is one field for the two, turning one on turns
    /// the other off.
    /// </summary>
    private CollectingHere? _collecting;

    public override void Dispose()
    {
        // Otherwise its receiver would stay in the hub after the panel's part is gone.
        _collecting?.Dispose();
        base.Dispose();
    }

    [Cheat]
    public IEnumerable<CheatItem> Entries() =>
    [
        Toggle(Category, "Collect here, as a true collector would", () => _collecting is { IsMultithreading: false }, isOn => Collect(isOn, isMultithreading: false)),
        Toggle(Category, "The same on a thread of its own", () => _collecting is { IsMultithreading: true }, isOn => Collect(isOn, isMultithreading: true)),
        Field<string>(Category, "Tag for technical events", tag => techAnalytics.SetUserProperty("technical_tag", technicalTag.TechnicalTag = tag)),
        Button(Category, "How the server was asked for changes of the configuration", () => Log.Info(string.Join('\n', attempts.Attempts.Select(Describe)))),
        Button(Category, "What Firebase knows of the player", () => Log.Info(journal.UserProperties)),
        Button(Category, "Forget them", () =>
        {
            // The panel still shows buttons made from the old entries until it is rebuilt.
            journal.Clear();
            ModuleCheats.RebuildCheatsPanelView();
        }),
    ];

    [CheatsGroup(Category, ViewType = GroupViewType.VerticalList, UpdateType = DataUpdateType.OnRequest)]
    public IEnumerable<CheatItem> Events()
    {
        // The number is fixed when the button is made, so a press rebuilds the panel to count
        // anew.
        if (_collecting is not null)
            yield return Button("", $"{_collecting.Count} have arrived", ModuleCheats.RebuildCheatsPanelView);
        foreach (var entry in journal.Entries)
            yield return Button("", entry.ToString(), () => Log.Info($"{entry.Record}{entry.Text}"));
    }

    private static string Describe(RequestAttempt attempt) =>
        $"{AnalyticsUtils.GetResponseString(attempt)} after {attempt.Ping} ms by {AnalyticsUtils.GetInternetType(attempt.NetworkReachability)}, " +
        $"error: {AnalyticsUtils.GetAttemptErrorType(attempt.ErrorType)}";

    private void Collect(bool isOn, bool isMultithreading)
    {
        // The old one goes before the new one starts, because both use the same cache folder. The
        // new one has a collector of its own, so the count begins at zero again.
        _collecting?.Dispose();
        _collecting = isOn ? new CollectingHere(container.Resolve<AnalyticsAssistant>(), deviceId, techAnalytics, isMultithreading) : null;
        ModuleCheats.RebuildCheatsPanelView();
    }
}
