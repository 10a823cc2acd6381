using Orvat.DeveVudodad.Match3.Impl.Core.Items;

namespace Orvat.DeveVudodad.Match3.Impl.Core.Features.MatchThreeSwap;

/// <summary>What a match tells the rest of the game.</summary>
public readonly record struct MatchData(IReadOnlyList<BaseSlotContent> ContentsList, Slot? CenterSlot, bool HasBomb);
