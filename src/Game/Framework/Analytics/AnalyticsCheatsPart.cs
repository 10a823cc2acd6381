/*
 * Builds the cheat menu for analytics: toggles for three services, buttons that send test events,
 * and buttons that add play time. The toggles read and write the services' own flags, so no state
 * of theirs is kept here. All test events go through TestGameEvent, which takes its session and
 * running number from static fields.
 */
using Orvat.Analytics;
using Orvat.Analytics.Tech;
using Orvat.Framework.Cheats;
using Orvat.Framework.User;

namespace Orvat.Framework.Analytics.Cheats;

/// <summary>Lets testers switch the analytics services, send test events and grow older.</summary>
public sealed class AnalyticsCheatsPart(
    IUserData userData,
    ITechAnalytics techAnalytics,
    IAppsFlyerAnalyticsService appsFlyerAnalytics,
    IGameTimeChecker gameTimeChecker) : BaseCheatsPartGeneric<IOrvatAnalyticsService>
{
    private const string Category = "Tech/Analytics";

    /// <summary>
    /// Made once per run of the program, so all test events of one run share it.
    /// </summary>
    private static readonly string SessionGuid = Guid.NewGuid().ToString();

    /// <summary>
    /// Static, so the numbers go on rising if this part is created again; the first event gets "0".
    /// </summary>
    private static int _eventId;

    [Cheat]
    public IEnumerable<CheatItem> Entries() =>
    [
        LogToggle("Analytics", "Change Apps Flyer Analytics Log State", "Apps Flyer", () => appsFlyerAnalytics.IsAnalyticsLogEnabled, isOn => appsFlyerAnalytics.IsAnalyticsLogEnabled = isOn),
        LogToggle(Category, "Change OLTP Analytics Log State", "OLTP", () => Module.IsAnalyticsLogEnabled, isOn => Module.IsAnalyticsLogEnabled = isOn),
        LogToggle(Category, "Change FireBase Analytics Log State", "Firebase", () => techAnalytics.IsAnalyticsLogEnabled, isOn => techAnalytics.IsAnalyticsLogEnabled = isOn),
        Button(Category, "Test game event", TestGameEvent),
        Button(Category, "Test 10 game event", () => Repeat(10)),
        Button(Category, "Test 100 game event", () => Repeat(100)),
    ];

    /// <summary>
    /// Adds to the total and never sets it: the button "5" adds 5 * 3600 = 18000 seconds, and
    /// pressing it twice adds 36000.
    /// </summary>
    [CheatsGroup($"{Category}/AddHoursToTotalSeconds")]
    public IEnumerable<CheatItem> AddHoursToTotalSeconds() => new[] { 1, 5, 10, 24 }.Select(
        hours => Button("", $"{hours}", () => gameTimeChecker.TotalSecondsTime += hours * 3600));

    private void TestGameEvent()
    {
        // New for each event and written to the log as well, so that a single event can be matched
        // with its record.
        var guid = Guid.NewGuid().ToString();
        Log.Info($"#Analytics test event# {guid}");
        Module.LogEvent(
            new
            {
                @event = "test_event",
                email = userData.Email,
                session = SessionGuid,
                local_id = userData.UserId.ToString(),
                device_identifier = userData.SupportId,
                event_session_id = $"{_eventId++}",
                guid,
            },
            default,
            force: false);
    }

    private void Repeat(int count)
    {
        for (var i = 0; i < count; i++)
            TestGameEvent();
    }

    /// <summary>
    /// The state is read back after it was set, so the log line tells what the service reports and
    /// not what was asked for.
    /// </summary>
    private static CheatItem LogToggle(string path, string name, string service, Func<bool> isOn, Action<bool> set) => Toggle(path, name, isOn, value =>
    {
        set(value);
        Log.Info($"{service} analytics {(isOn() ? "enabled" : "disabled")}!");
    });
}
