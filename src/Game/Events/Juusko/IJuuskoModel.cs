using Orvat.DeveVudodad.LiveOps.Impl.TokenEvents;
using Orvat.DeveVudodad.Tokens;

namespace Orvat.HollinOfUsko.Juusko;

/// <summary>
/// A way round a ring, by the die. Each sector gives points, and the one on which a roll ends does something more. A turn is decided, paid and saved at once, and told
/// as a list of what happened.
/// </summary>
public interface IJuuskoModel : ITokenEvent
{
    event Action<TurnData>? OnTurnMade;

    int TotalPoints { get; }

    IReadOnlyList<JuuskoSector> Sectors { get; }

    int PlayerPosition { get; }

    /// <summary>On the way to the next step, from 0 to 1.</summary>
    float CurrentProgress { get; }

    IReadOnlyList<TokenAmountById> CurrentRewards { get; }

    bool IsEventComplete { get; }

    /// <summary>The step that the player is on the way to.</summary>
    int CurrentStage { get; }

    void Init(JuuskoState state);

    TurnData MakeTurn();

    void OverrideFirstDiceValue();

    IReadOnlyList<(JuuskoSectorType Type, int Position)> GetDynamicSectorsTypesWithPositions();

    IReadOnlyList<TokenAmountById> GetStepRewards(int step);

    /// <summary>So many points are between a step and the one before it.</summary>
    int GetStepLength(int step);

    IReadOnlyList<JuuskoRewardsInfo> GetRewardsInfos();

    IReadOnlyList<TokenAmountById> GetChestRewardsInfos(int chestId);

    /// <summary>What is in force where the player stands.</summary>
    JuuskoSectorType GetCurrentSectorType(out bool isDynamic);

    bool IsMaxPossibleStagesCompleted();
}

public sealed record JuuskoRewardsInfo(int Index, IReadOnlyList<TokenAmountById> Rewards, bool IsCollected, bool IsCurrent)
    : StepRewardsInfo(Index, Rewards, IsCollected, IsCurrent);

/// <summary>For testers.</summary>
public interface IJuuskoModelCheats
{
    int TokensCount { get; }

    JuuskoSector? CurrentSector { get; }

    void AddPoints(int value);

    void AddTokens(int value);

    void ForceFinishCurrentStep();
}

public interface IJuuskoDice
{
    int RollValue();

    /// <summary>With some probability at least so much, or else less.</summary>
    int RollValue(float probability, int minValue);

    void OverrideNextValue(int value);
}

/// <summary>Chooses what a random sector becomes.</summary>
public interface IRandomJuuskoSector
{
    JuuskoSectorType GetRandomSectorType(JuuskoConfig config);

    /// <param name="index">Among the kinds of the balance, until it is set to -1.</param>
    void OverrideNextValue(int index);

    IReadOnlyList<JuuskoSectorType> GetSectorTypesFromConfig(JuuskoConfig config);
}

/// <summary>What one kind of sector does.</summary>
public interface IJuuskoSectorActivity
{
    JuuskoSectorTypes Type { get; }

    /// <summary>Or they would pay for what the sector itself gives.</summary>
    bool NeedGetStageRewardsBeforeEndTurnActivation { get; }

    /// <summary>A turn begins here.</summary>
    IEnumerable<ITurnEvent> StartTurnActivation(JuuskoState state, JuuskoSectorType sectorType, int diceValue, out bool canPlayerMove);

    /// <summary>The player stops here.</summary>
    /// <param name="needRepeatCellEndTurnActivation">It became another kind, which does its part too.</param>
    /// <param name="canPlayerMove">Whether others may move after them.</param>
    IEnumerable<ITurnEvent> EndTurnActivation(
        JuuskoState state, JuuskoSectorType sectorType, out bool needRepeatCellEndTurnActivation, out bool canPlayerMove);
}
