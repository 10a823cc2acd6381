using Orvat.Analytics;
using Orvat.Analytics.Tech;
using Orvat.Framework.Cheats;
using Orvat.Framework.User;

namespace Orvat.Framework.Analytics.Cheats;

/// <summary>Lets testers switch the analytics services, send test events and grow older.</summary>
public sealed class AnalyticsCheatsPart(
    ICheats cheats,
    IUserData userData,
    ITechAnalytics techAnalytics,
    IAppsFlyerAnalyticsService appsFlyerAnalytics,
    IGameTimeChecker gameTimeChecker) : BaseCheatsPartGeneric<IOrvatAnalyticsService>(cheats)
{
    private const string Category = "Tech/Analytics";

    private static readonly string SessionGuid = Guid.NewGuid().ToString();

    private static int _eventId;

    [Cheat]
    public CheatItem ChangeAppsFlyerAnalyticsLogState() => Toggle(
        "Change Apps Flyer Analytics Log State", "Analytics", "Apps Flyer",
        () => appsFlyerAnalytics.IsAnalyticsLogEnabled, isOn => appsFlyerAnalytics.IsAnalyticsLogEnabled = isOn);

    [Cheat]
    public CheatItem ChangeOLTPAnalyticsLogState() => Toggle(
        "Change OLTP Analytics Log State", Category, "OLTP",
        () => Module.IsAnalyticsLogEnabled, isOn => Module.IsAnalyticsLogEnabled = isOn);

    [Cheat]
    public CheatItem ChangeFireBaseAnalyticsLogState() => Toggle(
        "Change FireBase Analytics Log State", Category, "Firebase",
        () => techAnalytics.IsAnalyticsLogEnabled, isOn => techAnalytics.IsAnalyticsLogEnabled = isOn);

    [Cheat("Test game event", Category)]
    public void TestGameEvent()
    {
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

    [Cheat("Test 10 game event", Category)]
    public void Test10GameEvent() => Repeat(10);

    [Cheat("Test 100 game event", Category)]
    public void Test100GameEvent() => Repeat(100);

    [CheatsGroup($"{Category}/AddHoursToTotalSeconds")]
    public IEnumerable<CheatItem> AddHoursToTotalSeconds() => new[] { 1, 5, 10, 24 }.Select(hours => new CheatItem
    {
        Name = $"{hours}",
        ClassInstance = this,
        Action = () => gameTimeChecker.TotalSecondsTime += hours * 3600,
    });

    private void Repeat(int count)
    {
        for (var i = 0; i < count; i++)
            TestGameEvent();
    }

    private CheatItem Toggle(string name, string path, string service, Func<bool> isOn, Action<bool> set)
    {
        var item = new CheatItem
        {
            Name = name,
            Path = path,
            ViewType = CheatViewType.Toggle,
            StretchingType = StretchingType.Horizontal,
            ClassInstance = this,
            Action = () =>
            {
                set(!isOn());
                Log.Info($"{service} analytics {(isOn() ? "enabled" : "disabled")}!");
            },
        };
        item.SetOtherParameters(isOn);
        return item;
    }
}
