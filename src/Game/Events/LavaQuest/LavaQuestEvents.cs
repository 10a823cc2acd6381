using Orvat.DeveVudodad.LiveOps;
using Orvat.DeveVudodad.LiveOps.Impl.LavaQuest;
using Orvat.Framework;
using Orvat.Framework.Analytics;

namespace Orvat.HollinOfUsko.LiveOps.Impl.Analytics;

/// <summary>A window of the event was left, or did what it is for.</summary>
public sealed record OnDlgLavaQuestSignal(
    int StepTime, string From, string DlgType, string Result, Guid ActionUniqueId, Guid UniqueId, int Stage, int Members, int AttemptNumber, int Reward, int WinnersCount,
    int CooldownRemaining, int Help);

[Event("dlg_lava_quest", Firebase = "step_time from! dlg_type! result! action_unique_id! unique_id! stage members attempt_number reward winners_count cooldown_remaining help")]
public sealed record DlgLavaQuest(
    int StepTime, string From,
    [OneOf("start", "cooldown", "running", "reward", "tutorial", "lobby", "fail")] string DlgType, [OneOf("close", "start", "reward_collect")] string Result,
    string ActionUniqueId, string UniqueId, int Stage, [Key("members")] int MembersCount, int AttemptNumber, int Reward, int WinnersCount, int CooldownRemaining, int Help) : EventData;

public static class LavaQuestEvents
{
    public static void BindLavaQuestEvents(this Container container)
    {
        container.DeclareSignal<OnDlgLavaQuestSignal>(mayBeUnheard: true);
        container.BindEvent<OnDlgLavaQuestSignal>(signal => new DlgLavaQuest(
            signal.StepTime, signal.From, signal.DlgType, signal.Result, $"{signal.ActionUniqueId}", $"{signal.UniqueId}", signal.Stage, signal.Members, signal.AttemptNumber,
            signal.Reward, signal.WinnersCount, signal.CooldownRemaining, signal.Help));
    }
}

public static class DlgLavaQuestAnalytics
{
    private const int MaxCooldownSeconds = 1800;

    private static readonly string[] Types = ["start", "cooldown", "running", "reward", "tutorial", "lobby", "fail"];

    public static OnDlgLavaQuestSignal CreateSignal(
        ILavaQuest model, LavaQuestAction? action, string? from, string? dlgType, string? result, int stepTime, int help, int rewardCrystals)
    {
        var actionId = Guid.TryParse(action?.Guid, out var id) ? id : Guid.Empty;
        var type = NormalizeDlgLavaQuestDlgType(dlgType);
        // Between two runs there is none to tell of.
        var snapshot = type is "cooldown" or "start" ? default : model.AnalyticsSnapshot;
        var cooldown = type == "cooldown" ? Math.Clamp((int)(model.GetTimeUntilCooldownEnd()?.TotalSeconds ?? 0), 0, MaxCooldownSeconds) : 0;
        return new OnDlgLavaQuestSignal(
            stepTime, NormalizeDlgLavaQuestFrom(from), type, result ?? "", actionId, model.SessionAnalyticsId == Guid.Empty ? actionId : model.SessionAnalyticsId,
            snapshot.Stage, snapshot.Members, model.AttemptNumber, Math.Max(rewardCrystals, 0), snapshot.WinnersCount, cooldown, help);
    }

    public static string NormalizeDlgLavaQuestDlgType(string? dlgType)
    {
        var type = dlgType?.Trim() ?? "";
        return type.Length == 0 ? "running" : Array.Find(Types, known => known.Equals(type, StringComparison.OrdinalIgnoreCase)) ?? type;
    }

    public static string NormalizeDlgLavaQuestFrom(string? from) => from switch
    {
        "hud_icon" or "m3" or "inner" or "auto" or "level_start" => from,
        "button" => "hud_icon",
        "dlg_start_action" => "inner",
        "dlg_level_start" => "level_start",
        _ => "auto",
    };
}

/// <summary>Tells at most once how a window of the event was left.</summary>
public abstract class DlgLavaQuestAnalyticsComponent : FrameworkBehaviour<ILavaQuest>, IDataConsumer
{
    [Inject] private ILavaQuest _model = null!;
    [Inject] private SignalBus _signalBus = null!;

    private LavaQuestAction? _action;
    private string _from = "";
    private bool _isFired;

    protected ILavaQuest Model => _model;

    public void SetData(IDataProvider? dataProvider)
    {
        _action = dataProvider?.GetData<LavaQuestAction>();
        _from = dataProvider?.GetData<OfferWindowAnalyticsData>()?.From ?? "";
    }

    protected void Fire(string dlgType, string result, int help = 0, int reward = 0)
    {
        if (_isFired || _action is null)
            return;
        _isFired = true;
        _signalBus.Fire(DlgLavaQuestAnalytics.CreateSignal(_model, _action, _from, dlgType, result, WindowVisit.Take(SceneObject).StepTime, help, reward));
    }
}

public sealed class DlgLavaQuestLobbyAnalyticsComponent : DlgLavaQuestAnalyticsComponent
{
    [Authored] private LavaQuestPlayersLobbyWindow _window = null!;

    protected override void OnWake()
    {
        base.OnWake();
        _window.OnClosedAfterInternetFailure += () => Fire("lobby", "close");
    }

    protected override void OnDestroy() => Fire("lobby", "close");
}

public sealed class DlgLavaQuestStartWindowAnalyticsComponent : DlgLavaQuestAnalyticsComponent
{
    [Authored] private LavaQuestStartWindow _window = null!;

    protected override void OnWake()
    {
        base.OnWake();
        _window.OnQuestRunStarted += () => Fire("start", "start");
    }

    protected override void OnDestroy() => Fire(Model.IsInCooldown ? "cooldown" : "start", "close");
}

public sealed class DlgLavaQuestRunningWindowAnalyticsComponent : DlgLavaQuestAnalyticsComponent
{
    [Inject] private ILavaQuestTutorial _tutorial = null!;

    [Authored] private LavaQuestWindow _window = null!;

    private int _help;

    protected override void OnWake()
    {
        base.OnWake();
        _window.OnInfoButtonClicked += () => _help = 1;
        _window.BeforeHideAfterVictoryRewardFlow += () => Fire("reward", "reward_collect", _help, Model.GetGrantedVictoryRewardCrystals());
    }

    protected override void OnDestroy() =>
        Fire(Model.IsPlayerLose ? "fail" : _tutorial.WasTutorialPlayedInCurrentMainWindow ? "tutorial" : "running", "close", _help);
}
