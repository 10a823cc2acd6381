namespace Orvat.DeveVudodad.LiveOps;

/// <param name="ActionState">Whether it is new, and not from the last time.</param>
/// <param name="Failed">Whether what it remembered could not be read.</param>
public sealed record OnTechActionStartSignal(string Type, string Name, string Id, bool ActionState, bool Failed);

public sealed record OnActionStartSignal(string ActionName, string ActionType, string ActionUniqueId, string Result);

public sealed record OnTechActionFinishSignal(string Type, string Name, string Id, bool Success);

public sealed record OnActionFinishSignal(string ActionName, string ActionType, string ActionUniqueId, string Result);

/// <summary>An action of the calendar was due, but had no room.</summary>
public sealed record OnTechActionSchedulerErrorSignal(string Type, string Name, string Error, string Msg);

/// <param name="Actions">The short names of all that run now.</param>
public sealed record LaunchedActionsChangeSignal(string Actions);
