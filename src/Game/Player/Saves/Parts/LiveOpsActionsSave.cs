using Newtonsoft.Json;
using Orvat.DeveVudodad.LiveOps;
using Orvat.DeveVudodad.Match3.Impl.Core;
using Orvat.Framework.Saves;

namespace Orvat.HollinOfUsko.Saver.Data;

public partial class LiveOpsActionsSave : ILiveOpsActionsSave, ISavesPart
{
    /// <summary>Whatever a record says nothing about keeps its default.</summary>
    private static readonly JsonSerializerSettings JsonSettings = new() { NullValueHandling = NullValueHandling.Ignore };

    IDictionary<int, int> ILiveOpsActionsSave.UntoldRewards => UntoldRewards;

    IList<string> ILiveOpsActionsSave.UntoldEvents => UntoldEvents;

    IList<string> ILiveOpsActionsSave.ShownTutorials => ShownTutorials;

    public event Action<string>? OnCohortChanged;

    public event Action? OnZeroWeekStarted;

    public string UserCohort
    {
        get => UserCohortData;
        set
        {
            if (value == UserCohortData)
                return;
            UserCohortData = value;
            OnCohortChanged?.Invoke(value);
        }
    }

    public void ApplyIsZeroWeek(bool value)
    {
        if (value == IsZeroWeek)
            return;
        IsZeroWeek = value;
        if (value)
            OnZeroWeekStarted?.Invoke();
    }

    public IActionLifeTimeData? GetLastFinishedActionLifeTime(string actionId) =>
        LastFinishedActionsLifetimeData.GetValueOrDefault(actionId)?.ActionsLifetime.LastOrDefault();

    public IReadOnlyList<IFinishedOnboardingActionData> GetFinishedOnboardingActionsData() => FinishedOnboardingActionsData;

    public void AddOnboardingActionFinishData(string actionId, string[] groups, long finishDateTicks)
    {
        var finish = new FinishedOnboardingActionData { ActionId = actionId, Groups = { groups }, FinishDateTicks = finishDateTicks };
        if (FinishedOnboardingActionsData.FirstOrDefault(former => former.ActionId == actionId) is { } earlier)
            FinishedOnboardingActionsData.Remove(earlier);
        FinishedOnboardingActionsData.Add(finish);
    }

    public void AddLastFinishedActionLifeTime(
        string actionId, long startTicks, long finishTicks, int lastFinishesDatesCountByActionIdStoreLimit, bool isUnsold = false)
    {
        var lifeTimes = LastFinishedActionsLifetimeData.GetAndAdd(actionId).ActionsLifetime;
        lifeTimes.Add(new ActionLifeTimeData { StartTicks = startTicks, FinishTicks = finishTicks, IsUnsold = isUnsold });
        while (lifeTimes.Count > Math.Max(lastFinishesDatesCountByActionIdStoreLimit, 0))
            lifeTimes.RemoveAt(0);
    }

    public void ForgetUnsoldOfWrongClock(long now, long firstStartTicks)
    {
        foreach (var (actionId, runs) in LastFinishedActionsLifetimeData)
        {
            if (runs.ActionsLifetime.LastOrDefault() is not { IsUnsold: true } run
                || (run.StartTicks >= firstStartTicks && run.StartTicks <= run.FinishTicks && run.FinishTicks <= now))
                continue;
            runs.ActionsLifetime.Remove(run);
            LaunchedOnceActionsIds.Remove(actionId);
            FinishedOnceActionsIds.Remove(actionId);
        }
    }

    public List<IActionLifeTimeData> GetLastActionLifeTimes(string actionId) =>
        LastFinishedActionsLifetimeData.TryGetValue(actionId, out var data) ? [.. data.ActionsLifetime] : [];

    public List<LiveOpsActionLaunchData> GetLaunchedActionsSaveData() =>
        [.. LaunchedActionsSaveDataJsons.Select(ReadLaunchData).OfType<LiveOpsActionLaunchData>()];

    public List<string> GetLaunchedOnceActionsIds() => [.. LaunchedOnceActionsIds];

    public List<string> GetFinishedOnceActionsIds() => [.. FinishedOnceActionsIds];

    public void AddActionToLaunchedOnce(string actionId) => LaunchedOnceActionsIds.AddOnce(actionId);

    public void AddActionToFinishedOnce(string actionId) => FinishedOnceActionsIds.AddOnce(actionId);

    public bool IsOnboardingAction(string actionId, string guid) =>
        OnboardingCalendarLaunchedOnceActions.TryGetValue(actionId, out var launched) && launched == guid;

    public void AddActionToOnboardingLaunchedOnce(string actionId, string guid)
    {
        if (!OnboardingCalendarLaunchedOnceActions.ContainsKey(actionId))
            OnboardingCalendarLaunchedOnceActions.Add(actionId, guid);
    }

    public IWeeklyContestSave? GetWeeklyContestSave() => WeeklyContestSave;

    public void ResetLaunchedActionsSaveData(IEnumerable<LiveOpsActionLaunchData> actionsData) =>
        LaunchedActionsSaveDataJsons.ReplaceWith(actionsData.Select(JsonConvert.SerializeObject));

    public List<LiveOpsActionLaunchData> GetParkedActionsSaveData() =>
        [.. ParkedActionsSaveDataJsons.Select(ReadLaunchData).OfType<LiveOpsActionLaunchData>()];

    public void ResetParkedActionsSaveData(IEnumerable<LiveOpsActionLaunchData> actionsData) =>
        ParkedActionsSaveDataJsons.ReplaceWith(actionsData.Select(JsonConvert.SerializeObject));

    public void ResetPaymentSegmentationCalendarState()
    {
        CohortLifeAnchorTicks = 0;
        IsZeroWeek = false;
        MaxCheckInCurrentLife = 0;
        HadConfirmingPurchaseInLife = false;
    }

    /// <summary>One record that cannot be read must not keep the game from starting.</summary>
    private static LiveOpsActionLaunchData? ReadLaunchData(string json)
    {
        try
        {
            return JsonConvert.DeserializeObject<LiveOpsActionLaunchData>(json, JsonSettings) ?? throw new JsonException("Nothing there");
        }
        catch (JsonException exception)
        {
            Log.Exception(new FormatException($"#LiveOpsActionsSave# Dropped a launched action that cannot be read: {json}", exception));
            return null;
        }
    }
}
