/*
 * Reports how the player left the question about starting a new game: by the cancel or the confirm
 * button, or by an exit that the base class registers. Each button hands its word to RegisterExit,
 * and Fire turns the word into the signal.
 */
using Engine.UI;
using Orvat.Framework.Analytics;
using Orvat.HollinOfUsko.Settings;

namespace Orvat.DeveVudodad.Nakama.Impl;

/// <summary>The question whether to begin anew was left.</summary>
/// <param name="Info">Where the player is signed in.</param>
public sealed record OnDlgStartNewGameSignal(string Exit, string Info, int StepTime);

/// <inheritdoc cref="OnDlgStartNewGameSignal"/>
[Event("dlg_start_new_game", Firebase = "exit step_time info")]
public sealed record DlgStartNewGame(int StepTime, string Info, string Exit) : EventData;

public sealed class DlgStartNewGameConfirmAnalyticsComponent : SettingsWindowAnalyticsComponent
{
    [Inject] private INakamaSocialAuth _nakamaSocialAuth = null!;

    [Authored] private Button _cancelButton = null!;
    [Authored] private Button _confirmButton = null!;

    protected override void OnStart()
    {
        base.OnStart();
        _cancelButton.Clicked += () => RegisterExit("cancel");
        _confirmButton.Clicked += () => RegisterExit("confirm");
    }

    /// <summary>
    /// Info lists the signed-in providers joined by colons, such as "Custom:Facebook", and is empty
    /// if there are none.
    /// </summary>
    protected override void Fire(SignalBus signalBus, string exit) => signalBus.Fire(new OnDlgStartNewGameSignal(
        exit, DlgSaveProgressAnalyticsComponent.Describe(_nakamaSocialAuth.GetLoggedProviders()), WindowVisit.Take(SceneObject).StepTime));
}
