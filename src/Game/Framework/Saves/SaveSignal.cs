namespace Orvat.Framework.Saves;

/// <summary>Asks for the game to be saved now.</summary>
public sealed record SaveSignal(SaveTrigger SaveTrigger);
