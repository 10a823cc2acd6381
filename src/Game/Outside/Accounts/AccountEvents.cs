using Orvat.Framework.Analytics;
using Orvat.Framework.User;

namespace Orvat.DeveVudodad.Nakama;

/// <summary>The window with the player's code was left, or did what it is for.</summary>
/// <param name="Clicks">What was wanted there.</param>
/// <param name="Info">Where the player is signed in.</param>
/// <param name="OperationId">The same in all that followed.</param>
public sealed record DlgSaveProgressSignal(string Clicks, string Info, string Exit, WindowVisit Visit, Guid OperationId);

/// <param name="Type">Where the player wanted to sign in.</param>
public sealed record DlgSaveProgressErrorSignal(string Info, SocialAuthProviderTypes Type, string Message, Guid OperationId);

/// <inheritdoc cref="DlgSaveProgressErrorSignal"/>
public sealed record SaveProgressSuccessSignal(string Info, SocialAuthProviderTypes Type, Guid OperationId);

[Event("dlg_save_progress", Firebase = "exit clicks info step_time operation_id", Forced = true)]
public sealed record DlgSaveProgress(int StepTime, string TapInfo, string Exit, string Clicks, string Info, Guid OperationId) : EventData;

[Event("dlg_save_progress_error", Firebase = "info type message operation_id", Forced = true)]
public sealed record DlgSaveProgressError(string Info, string Type, string Message, Guid OperationId) : EventData;

[Event("save_progress_success", Firebase = "info type operation_id", Forced = true)]
public sealed record SaveProgressSuccess(string Info, string Type, Guid OperationId) : EventData;

/// <inheritdoc cref="OnUserIdChangedSignal"/>
[Event("user_id_changed", Firebase = "type user_id_old user_id_new")]
public sealed record UserIdChanged([OneOf("save_conflict", "social_link")] string Type, Guid UserIdOld, Guid UserIdNew) : EventData;

/// <summary>Firebase hears of it as a technical event.</summary>
[Event("tech_nakama_auth_failed")]
public sealed record TechNakamaAuthFailed(string OperationGuid, string Message) : EventData;

public static class AccountEvents
{
    public static void BindAccountEvents(this Container container)
    {
        container.BindEvent<DlgSaveProgressSignal>(signal => new DlgSaveProgress(
            signal.Visit.StepTime, signal.Visit.GetTaps(), signal.Exit, signal.Clicks, signal.Info, signal.OperationId));
        container.BindEvent<DlgSaveProgressErrorSignal>(signal => new DlgSaveProgressError(signal.Info, $"{signal.Type}", signal.Message, signal.OperationId));
        container.BindEvent<SaveProgressSuccessSignal>(signal => new SaveProgressSuccess(signal.Info, $"{signal.Type}", signal.OperationId));
        container.BindEvent<OnUserIdChangedSignal>(signal => new UserIdChanged(
            signal.Type, AnalyticsUtils.ToGuid(signal.OldUserId), AnalyticsUtils.ToGuid(signal.NewUserId)));
        container.BindEvent<Impl.OnDlgStartNewGameSignal>(signal => new Impl.DlgStartNewGame(signal.StepTime, signal.Info, signal.Exit));
        container.BindEvent<Impl.OnTechNakamaAuthFailed>(signal => new TechNakamaAuthFailed(signal.Id, signal.Message));
    }
}
