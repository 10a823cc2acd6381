namespace Orvat.Framework.Saves;

/// <summary>Answers any part of the save by its type.</summary>
public interface ISaves
{
    T? GetSavesData<T>();

    ISavesPart? GetSavesData(Type savesPartType);

    void Save();
}

/// <summary>Marks one part of the save.</summary>
public interface ISavesPart;

/// <summary>A part that doesn't begin empty.</summary>
public interface ISavesPartWithBeginning : ISavesPart
{
    void Begin();
}

/// <summary>Answers new parts and saves nothing.</summary>
public sealed class MockSaves : ISaves, IModule
{
    public T? GetSavesData<T>() => NewPart.OrNone<T>();

    public ISavesPart? GetSavesData(Type savesPartType) => savesPartType.IsAssignableTo(typeof(ISavesPart))
        ? (ISavesPart?)NewPart.OrNone(savesPartType)
        : throw new ArgumentException($"{savesPartType.Name} isn't {nameof(ISavesPart)}");

    public void Save()
    {
    }
}

/// <summary>Asks for a save when the player may be about to leave. Both events come before the save, for those who still have something to add.</summary>
public interface ISaveEventDispatcher
{
    void FireSaveSignal(SaveTrigger trigger);

    /// <summary>For what a crash may cost, if it must: it is saved within some seconds, together with what comes until then.</summary>
    void SaveSoon();

    event Action? OnBeforeApplicationQuit;

    /// <summary>Told with true when the game gains the focus, which saves nothing.</summary>
    event Action<bool>? OnBeforeApplicationFocus;
}

public interface IPersistentDataManager
{
    /// <summary>Also when one was deleted.</summary>
    event Action? OnCreateSample;
}

/// <summary>Why the game is being saved.</summary>
public enum SaveTrigger
{
    ApplicationQuit = 0,
    ApplicationUnfocus = 1,
    SceneUnload = 2,
    M3SessionEnd = 3,
    Purchase = 4,
    DeleteAccount = 5,
    UskanBingo = 6,
    Juusko = 7,
    StarsChallenge = 8,
    FinishedEvent = 9,
    ArcheryArena = 10,
    SideCharacterQuests = 11,
    M3FirstMove = 12,
    Meanwhile = 13,
    StoryTold = 14,
}
