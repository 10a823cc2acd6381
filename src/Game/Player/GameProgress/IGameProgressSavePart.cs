namespace Orvat.DeveVudodad.GameProgress;

/// <summary>General facts about the player's way through the game.</summary>
public interface IGameProgressSavePart
{
    /// <summary>In UTC.</summary>
    long FirstStartDateTicks { get; }

    /// <summary>One more than the number of the last passed main level.</summary>
    int CurrentGameStage { get; set; }

    bool IsFirstGameStart { get; set; }

    bool WasDlgWelcomeLoggedFirstTime { get; set; }

    bool NeedLogUncompletedLevel { get; set; }

    bool HadUnlimitedLivesOnLastExit { get; set; }

    /// <summary>Ticks of the device's local time.</summary>
    long LastSaveTime { get; set; }

    /// <summary>The level being played. One that is found at the start was left by closing the application.</summary>
    string ExitLevelId { get; set; }

    /// <summary>Leaving that level cost a life already. A game that is killed takes none.</summary>
    bool IsExitLifeTaken { get; set; }

    /// <summary>A level is won, but its celebration is not over. The quests know of it already, but the fails before it are still counted.</summary>
    bool IsWinUncounted { get; set; }

    /// <summary>Lost attempts since the last won level.</summary>
    int GetFailsCountByLevelName(string? levelId);

    void ModifyFailsCountByLevelName(string levelId, int change);

    /// <summary>Of all levels.</summary>
    void ClearFails();

    /// <summary>Takes the present moment.</summary>
    void SetFirstStartDate();
}
