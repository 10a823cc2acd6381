namespace Orvat.Framework.Saves;

/// <summary>The last moment to put something into the save before it is written.</summary>
public sealed record BeforeSaveStateSignal(SaveTrigger SaveTrigger);
