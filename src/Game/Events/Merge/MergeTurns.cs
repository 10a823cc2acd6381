using Orvat.DeveVudodad.Match3.Impl.Core;

namespace Orvat.DeveVudodad.Merge;

/// <summary>What became of something that the player did. The table has changed already; who shows it takes all from here.</summary>
public interface IMergeTurnData;

/// <param name="IsSpendTokensFailed">There is no parcel left.</param>
/// <param name="IsGetPositionFailed">There is no room.</param>
public sealed record AddCardTurnData(Int2 Cell, CardData? CardData, bool IsSpendTokensFailed = false, bool IsGetPositionFailed = false) : IMergeTurnData;

public sealed record CancelTurnData(bool IsSameCell) : IMergeTurnData;

public sealed record MoveCardTurnData : IMergeTurnData;

public sealed record SwapCardsTurnData : IMergeTurnData;

/// <param name="RewardsPoints">What it brought the ladder.</param>
/// <param name="CollectedTokensAfterMerge">Where the ladder stands now.</param>
/// <param name="IsFinalMerge">It made the best thing of a shelf.</param>
/// <param name="NeedFlyToCollection">The first of these leaves the table for its shelf.</param>
/// <param name="NeedGiveReward">It reached a step, whose reward is paid.</param>
public sealed record MergeCardsTurnData(
    CardData ResultCardData, int RewardsPoints, int CollectedTokensAfterMerge, bool IsFinalMerge, bool NeedFlyToCollection, bool NeedGiveReward) : IMergeTurnData;

public sealed record RemoveCardTurnData(int RewardTokensCount) : IMergeTurnData;

public sealed record ReturnCardTurnData(Int2 Position, CardData Card) : IMergeTurnData;
