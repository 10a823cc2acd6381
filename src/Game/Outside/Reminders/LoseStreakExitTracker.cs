using Orvat.DeveVudodad.Match3;
using Orvat.HollinOfUsko.Saves;

namespace Orvat.HollinOfUsko.PushNotification.Impl;

/// <summary>Notes that a level was lost a few times in a row, until the player wins or comes back.</summary>
public sealed class LoseStreakExitTracker(IMatch3Module match3Module, ISaveStateProvider saveStateProvider, PushNotificationsDefinitionProvider definitionProvider)
    : IInitializable, IDisposable
{
    public void Initialize()
    {
        match3Module.OnSessionFail += OnFail;
        match3Module.OnSessionWin += OnWin;
        ApplicationEvents.PauseChanged += OnPause;
        Set(false);
    }

    public void Dispose()
    {
        match3Module.OnSessionFail -= OnFail;
        match3Module.OnSessionWin -= OnWin;
        ApplicationEvents.PauseChanged -= OnPause;
    }

    private void OnFail(ILevelSession session)
    {
        // The module counts this one after it was told.
        if (definitionProvider.TryGet(PushType.LoseStreakExit, out var definition) && match3Module.CurrentLevelFails + 1 >= definition.MinLoseStreak)
            Set(true);
    }

    private void OnWin(ILevelSession session) => Set(false);

    private void OnPause(bool isPaused)
    {
        if (!isPaused)
            Set(false);
    }

    private void Set(bool isArmed) => saveStateProvider.GetSave().PushNotificationsSave.LoseStreakExitArmed = isArmed;
}
