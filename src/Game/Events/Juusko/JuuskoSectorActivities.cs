using Orvat.DeveVudodad.LiveOps;
using Orvat.DeveVudodad.Tokens;

namespace Orvat.HollinOfUsko.Juusko;

/// <summary>A sector that lets everybody go.</summary>
public abstract class JuuskoSectorActivity : IJuuskoSectorActivity
{
    protected const string TransactionsFrom = "Juusko";

    public abstract JuuskoSectorTypes Type { get; }

    public virtual bool NeedGetStageRewardsBeforeEndTurnActivation => true;

    public virtual IEnumerable<ITurnEvent> StartTurnActivation(JuuskoState state, JuuskoSectorType sectorType, int diceValue, out bool canPlayerMove)
    {
        canPlayerMove = true;
        return [];
    }

    public virtual IEnumerable<ITurnEvent> EndTurnActivation(
        JuuskoState state, JuuskoSectorType sectorType, out bool needRepeatCellEndTurnActivation, out bool canPlayerMove)
    {
        (needRepeatCellEndTurnActivation, canPlayerMove) = (false, true);
        return Activate(state, sectorType);
    }

    protected abstract IReadOnlyList<ITurnEvent> Activate(JuuskoState state, JuuskoSectorType sectorType);
}

public sealed class PointsJuuskoSectorActivity : JuuskoSectorActivity
{
    public override JuuskoSectorTypes Type => JuuskoSectorTypes.Points;

    public override bool NeedGetStageRewardsBeforeEndTurnActivation => false;

    protected override IReadOnlyList<ITurnEvent> Activate(JuuskoState state, JuuskoSectorType sectorType)
    {
        state.TotalPoints += sectorType.Count;
        return [new ActivatePointsSector(state.PlayerPosition, sectorType, state.IsCurrentSectorDynamic(), sectorType.Count)];
    }
}

public sealed class CrystalsJuuskoSectorActivity(ITokens tokens) : JuuskoSectorActivity
{
    public override JuuskoSectorTypes Type => JuuskoSectorTypes.Crystals;

    protected override IReadOnlyList<ITurnEvent> Activate(JuuskoState state, JuuskoSectorType sectorType)
    {
        var crystals = tokens.CreateTransaction((int)TokenId.Crystal, sectorType.Count, TransactionsFrom);
        tokens.CarryOut(crystals);
        return [new ActivateCrystalsSector(state.PlayerPosition, sectorType, state.IsCurrentSectorDynamic(), crystals)];
    }
}

public sealed class FreeMovesJuuskoSectorActivity : JuuskoSectorActivity
{
    public override JuuskoSectorTypes Type => JuuskoSectorTypes.FreeMoves;

    protected override IReadOnlyList<ITurnEvent> Activate(JuuskoState state, JuuskoSectorType sectorType)
    {
        state.TokensCount += sectorType.Count;
        return
        [
            new ActivateFreeMovesSector(state.PlayerPosition, sectorType, state.IsCurrentSectorDynamic(), sectorType.Count), new ChangeTokensCount(state.TokensCount),
        ];
    }
}

/// <summary>A lap over all sectors, back to this one.</summary>
public sealed class RocketJuuskoSectorActivity : JuuskoSectorActivity
{
    public override JuuskoSectorTypes Type => JuuskoSectorTypes.Rocket;

    public override bool NeedGetStageRewardsBeforeEndTurnActivation => false;

    protected override IReadOnlyList<ITurnEvent> Activate(JuuskoState state, JuuskoSectorType sectorType)
    {
        var lap = new List<SectorRocketMove>();
        for (var i = 1; i <= state.Config.Sectors.Count; i++)
        {
            var sector = state.Config.CalculateSectorPosition(state.PlayerPosition, i);
            lap.Add(new SectorRocketMove(sector, state.Config.Sectors[sector].EventPoints));
        }
        state.TotalPoints += lap.Sum(sector => sector.MovePoints);
        return [new ActivateRocketSector(state.PlayerPosition, sectorType, state.IsCurrentSectorDynamic(), lap)];
    }
}

/// <summary>Whoever stops here needs a high roll to get away.</summary>
public sealed class PrisonJuuskoSectorActivity : JuuskoSectorActivity
{
    public override JuuskoSectorTypes Type => JuuskoSectorTypes.Prison;

    public override IEnumerable<ITurnEvent> StartTurnActivation(JuuskoState state, JuuskoSectorType sectorType, int diceValue, out bool canPlayerMove)
    {
        canPlayerMove = diceValue > sectorType.Condition;
        return [new PrisonEscape(state.PlayerPosition, sectorType, state.IsCurrentSectorDynamic(), diceValue, sectorType.Condition, canPlayerMove)];
    }

    public override IEnumerable<ITurnEvent> EndTurnActivation(
        JuuskoState state, JuuskoSectorType sectorType, out bool needRepeatCellEndTurnActivation, out bool canPlayerMove)
    {
        (needRepeatCellEndTurnActivation, canPlayerMove) = (false, false);
        return Activate(state, sectorType);
    }

    protected override IReadOnlyList<ITurnEvent> Activate(JuuskoState state, JuuskoSectorType sectorType) =>
        [new ActivatePrisonSector(state.PlayerPosition, sectorType, state.IsCurrentSectorDynamic(), sectorType.Condition)];
}

/// <summary>Opens for a high roll, for whoever leaves.</summary>
public sealed class ChestJuuskoSectorActivity(ITokens tokens, RewardsConstructor rewardsConstructor) : JuuskoSectorActivity
{
    public override JuuskoSectorTypes Type => JuuskoSectorTypes.Chest;

    public override IEnumerable<ITurnEvent> StartTurnActivation(JuuskoState state, JuuskoSectorType sectorType, int diceValue, out bool canPlayerMove)
    {
        canPlayerMove = true;
        var isOpen = diceValue > sectorType.Condition;
        return
        [
            new ChestOpen(
                state.PlayerPosition, sectorType, state.IsCurrentSectorDynamic(), diceValue, sectorType.Condition, isOpen,
                isOpen ? Pay(state.Config.GetChest(sectorType.Count)) : []),
        ];
    }

    public override IEnumerable<ITurnEvent> EndTurnActivation(
        JuuskoState state, JuuskoSectorType sectorType, out bool needRepeatCellEndTurnActivation, out bool canPlayerMove)
    {
        (needRepeatCellEndTurnActivation, canPlayerMove) = (false, false);
        return Activate(state, sectorType);
    }

    protected override IReadOnlyList<ITurnEvent> Activate(JuuskoState state, JuuskoSectorType sectorType) =>
        [new ActivateChestSector(state.PlayerPosition, sectorType, state.IsCurrentSectorDynamic(), sectorType.Condition)];

    private List<ITransaction> Pay(JuuskoChests chest)
    {
        var rewards = tokens.GetTransactionsForTokens(rewardsConstructor.GetResultReward(chest.BundleName, chest.Rewards), TransactionsFrom);
        rewards.ForEach(reward => tokens.CarryOut(reward));
        return rewards;
    }
}

public sealed class RandomJuuskoSectorActivity(IRandomJuuskoSector randomSector) : JuuskoSectorActivity
{
    public override JuuskoSectorTypes Type => JuuskoSectorTypes.Random;

    public override IEnumerable<ITurnEvent> EndTurnActivation(
        JuuskoState state, JuuskoSectorType sectorType, out bool needRepeatCellEndTurnActivation, out bool canPlayerMove)
    {
        (needRepeatCellEndTurnActivation, canPlayerMove) = (true, true);
        return Activate(state, sectorType);
    }

    protected override IReadOnlyList<ITurnEvent> Activate(JuuskoState state, JuuskoSectorType sectorType)
    {
        state.RandomSectorOverride = randomSector.GetRandomSectorType(state.Config);
        return [new ActivateRandomSector(state.PlayerPosition, sectorType, state.IsCurrentSectorDynamic(), state.RandomSectorOverride)];
    }
}
