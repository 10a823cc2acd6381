using Orvat.DeveVudodad.Tokens;

namespace Orvat.HollinOfUsko.Juusko;

/// <summary>Something that happened in a turn. The window shows one after the other.</summary>
public interface ITurnEvent;

/// <summary>The player stopped on a sector.</summary>
public interface IEndTurnSectorActivationEvent : ITurnEvent
{
    int SectorNumber { get; }

    JuuskoSectorType SectorType { get; }

    bool IsDynamic { get; }
}

/// <param name="DiceValue">0 when there was no turn.</param>
public sealed record TurnData(int DiceValue, IReadOnlyList<ITurnEvent> TurnEvents);

public sealed record ChangeTokensCount(int TokensCount) : ITurnEvent;

public sealed record PrisonEscape(int SectorNumber, JuuskoSectorType SectorType, bool IsDynamic, int DiceValue, int TargetDiceValue, bool IsSuccess) : ITurnEvent;

public sealed record ChestOpen(
    int SectorNumber, JuuskoSectorType SectorType, bool IsDynamic, int DiceValue, int TargetDiceValue, bool IsSuccess, IReadOnlyList<ITransaction> RewardsTransactions)
    : ITurnEvent;

/// <summary>The player leaves a sector that had become another kind.</summary>
public sealed record ResetSectorType(int SectorNumber) : ITurnEvent;

public sealed record SectorMove(int SectorNumber, int MovePoints) : ITurnEvent;

public sealed record StepsRewardsReceive(IReadOnlyList<int> CompletedSteps) : ITurnEvent;

public sealed record ActivatePointsSector(int SectorNumber, JuuskoSectorType SectorType, bool IsDynamic, int Points) : IEndTurnSectorActivationEvent;

public sealed record ActivateCrystalsSector(int SectorNumber, JuuskoSectorType SectorType, bool IsDynamic, ITransaction CrystalsTransaction)
    : IEndTurnSectorActivationEvent;

public sealed record ActivateFreeMovesSector(int SectorNumber, JuuskoSectorType SectorType, bool IsDynamic, int FreeMoves) : IEndTurnSectorActivationEvent;

public sealed record ActivateRocketSector(
    int SectorNumber, JuuskoSectorType SectorType, bool IsDynamic, IReadOnlyList<SectorRocketMove> RocketFlyOverSectorsData) : IEndTurnSectorActivationEvent;

public sealed record ActivatePrisonSector(int SectorNumber, JuuskoSectorType SectorType, bool IsDynamic, int Condition) : IEndTurnSectorActivationEvent;

public sealed record ActivateChestSector(int SectorNumber, JuuskoSectorType SectorType, bool IsDynamic, int Condition) : IEndTurnSectorActivationEvent;

public sealed record ActivateRandomSector(int SectorNumber, JuuskoSectorType SectorType, bool IsDynamic, JuuskoSectorType NewSectorType) : IEndTurnSectorActivationEvent;

/// <summary>One of the sectors of a lap.</summary>
public sealed record SectorRocketMove(int SectorNumber, int MovePoints) : ITurnEvent;

public sealed record DynamicSectorsMove(IReadOnlyList<DynamicSectorMoveData> DynamicSectorsMoveData) : ITurnEvent;

public sealed record DynamicSectorMoveData(JuuskoSectorType DynamicSectorType, int OldPosition, int NewPosition);
