using Orvat.HollinOfUsko.Saver.Data;

namespace Orvat.HollinOfUsko.Network;

/// <summary>The game that a comparison settled on.</summary>
/// <param name="IsConflict">Whether the one here and the server's excluded each other.</param>
public readonly record struct SyncStateResult(SaveState SaveState, bool IsConflict);
