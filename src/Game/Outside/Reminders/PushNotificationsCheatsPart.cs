using System.Globalization;
using Orvat.Framework.Cheats;
using Orvat.Framework.Notifications;
using Orvat.HollinOfUsko.Saves;

namespace Orvat.HollinOfUsko.PushNotification.Impl;

/// <summary>Spares testers the days until a reminder, and the levels until the question.</summary>
public sealed class PushNotificationsCheatsPart(
    PushNotificationsDefinitionProvider definitionProvider, INativeNotificationsService nativeNotificationsService, PushNotificationsPermissionSettings permissionSettings,
    ISaveStateProvider saveStateProvider, PushNotificationsStoryPointEventSender sender) : BaseCheatsPart
{
    private const string CATEGORY_NAME = "Tech/Push Notifications";
    private const string SCHEDULE_CATEGORY_NAME = "Tech/Push Notifications/Schedule in 1 min";
    private const string Tag = "#PushNotificationsCheatsPart#";

    private IPushNotificationsSave Save => saveStateProvider.GetSave().PushNotificationsSave;

    [Cheat("Log wins before permission window", CATEGORY_NAME)]
    public void LogWinsBeforePermissionWindow()
    {
        if (TryGetRetryWinThreshold(out var threshold))
            Log.Info($"{Tag} Wins before next permission window = {Math.Max(0, threshold - Save.M3WinsSinceLastPermissionShow)}");
    }

    [Cheat("Set wins before permission window", CATEGORY_NAME, ViewType = CheatViewType.Input)]
    public void SetWinsBeforePermissionWindow(int wins)
    {
        if (!TryGetRetryWinThreshold(out var threshold))
            return;
        Save.M3WinsSinceLastPermissionShow = Math.Max(0, threshold - Math.Max(0, wins));
        LogWinsBeforePermissionWindow();
        ModuleCheats.RebuildCheatsPanelView();
    }

    [Cheat("Set M3 wins: 1 win before permission window", CATEGORY_NAME)]
    public void SetOneWinBeforePermissionWindow() => SetWinsBeforePermissionWindow(1);

    [Cheat("Ask at home, if it is time", CATEGORY_NAME)]
    public void Ask() => Log.Info($"{Tag} Asks at the next visit: {sender.TryAddPushNotificationsStoryPointEvent()}");

    [CheatsGroup(SCHEDULE_CATEGORY_NAME, ViewType = GroupViewType.VerticalList, UpdateType = DataUpdateType.OnRequest)]
    public IEnumerable<CheatItem> GetScheduleInOneMinuteCheats() => Enum.GetValues<PushType>().Select(type => Button("", $"{type}", () => ScheduleInOneMinute(type)));

    private void ScheduleInOneMinute(PushType type)
    {
        var time = Device.Now.DateTime.AddMinutes(1);
        var isDefined = definitionProvider.TryGet(type, out var definition);
        var id = nativeNotificationsService.SetNotification(
            ChannelId.Default, time, isDefined ? definitionProvider.GetHeader(definition!) : $"{type}",
            isDefined ? string.Format(CultureInfo.InvariantCulture, definitionProvider.GetNextText(definition!), "Gus") : "Cheat push notification.");
        Log.Info($"{Tag} Scheduled [{type}] by cheat at {time:yyyy-MM-dd HH:mm:ss}, id={id}.");
    }

    private bool TryGetRetryWinThreshold(out int threshold)
    {
        var shows = Save.PermissionPromptShows;
        var isThere = shows >= 1 && shows <= permissionSettings.RetryWinThresholds.Count;
        threshold = isThere ? permissionSettings.RetryWinThresholds[shows - 1] : 0;
        if (!isThere)
            Log.Warning($"{Tag} Can't calculate retry wins for PermissionPromptShows={shows}.");
        return isThere;
    }
}
