namespace Orvat.Framework.User;

/// <summary>Another player's game is played here from now on.</summary>
public sealed record OnUserIdChangedSignal(string Type, string OldUserId, string NewUserId);
