using Engine.UI;
using Orvat.Framework.Analytics;
using Orvat.HollinOfUsko.Settings;

namespace Orvat.HollinOfUsko.DeleteAccount.Impl;

public sealed class DlgDeleteAccountInformationAnalyticsComponent : SettingsWindowAnalyticsComponent
{
    [Authored] private Button _cancelButton = null!;
    [Authored] private Button _continueButton = null!;

    protected override bool TellsEachPress => true;

    protected override void OnStart()
    {
        base.OnStart();
        _cancelButton.Clicked += () => RegisterExit("cancel");
        _continueButton.Clicked += () => RegisterExit("continue");
    }

    protected override void Fire(SignalBus signalBus, string exit) => signalBus.Fire(new OnDlgDeleteAccountInformationExit(exit, WindowVisit.Take(SceneObject)));
}

public sealed class DlgDeleteAccountConfirmAnalyticsComponent : SettingsWindowAnalyticsComponent
{
    [Inject] private SignalBus _signals = null!;

    [Authored] private Button _cancelButton = null!;
    [Authored] private InputFieldTextCheck _check = null!;
    [Authored] private DeleteAccountConfirmButton _confirm = null!;

    private bool _isUnlockRegisterOnce;

    protected override void OnStart()
    {
        base.OnStart();
        _cancelButton.Clicked += () => RegisterExit("cancel");
        _confirm.OnConfirmed += () => RegisterExit("confirm");
        _check.Unlocked += OnUnlocked;
    }

    protected override void Fire(SignalBus signalBus, string exit) =>
        signalBus.Fire(new OnDlgDeleteAccountExit(exit, WindowVisit.Take(SceneObject), _check.GetCurrentValue()));

    private void OnUnlocked()
    {
        if (_isUnlockRegisterOnce)
            return;
        _isUnlockRegisterOnce = true;
        _signals.Fire(new OnDlgDeleteAccountConfirmUnlocked(SceneObject.GetComponent<AnalyticsStepTimeGetter>()?.GetStepTime() ?? 0));
    }
}

/// <summary>For both windows of the start.</summary>
public sealed class DlgAccountDeletedCompletedAnalyticsComponent : SettingsWindowAnalyticsComponent
{
    /// <summary>Only where there still is something to stop.</summary>
    [Authored] private DeleteAccountCancelDeletionButton? _cancelButton = null;

    protected override void OnStart()
    {
        base.OnStart();
        _cancelButton?.OnCanceled += () => RegisterExit("cancel_deletion");
    }

    protected override void Fire(SignalBus signalBus, string exit) => signalBus.Fire(new OnDlgAccountDeletedCompleted(
        exit == "cancel_deletion" ? exit : "unknown", WindowVisit.Take(SceneObject), _cancelButton is null ? "delete_account_completed" : "delete_cancel_enabled"));
}
