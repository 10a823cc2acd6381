namespace Orvat.Framework.Saves;

/// <summary>The last moment to put something into the save before it is written.</summary>
public sealed record BeforeSaveStateSignal(SaveTrigger SaveTrigger);

/// <summary>Asks for the game to be saved now.</summary>
public sealed record SaveSignal(SaveTrigger SaveTrigger);

public sealed record GetSaveFromServer(Action Callback);
