namespace Orvat.Framework.Analytics;

public sealed record OnSessionStartSignal(string SessionGuid);

/// <param name="SessionTime">In seconds.</param>
/// <param name="SessionEndTime">When the player last did something.</param>
public sealed record OnSessionEndSignal(int SessionTime, DateTime SessionEndTime);
