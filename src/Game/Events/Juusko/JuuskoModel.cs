using Orvat.DeveVudodad.LiveOps;
using Orvat.DeveVudodad.LiveOps.Impl.TokenEvents;
using Orvat.DeveVudodad.Tokens;

namespace Orvat.HollinOfUsko.Juusko;

/// <inheritdoc cref="IJuuskoModel"/>
public sealed class JuuskoModel(ITokens tokens, IJuuskoDice dice, List<IJuuskoSectorActivity> activities, RewardsConstructor rewardsConstructor)
    : TokenEvent<JuuskoState>(tokens, TRANSACTIONS_FROM_DATA), IJuuskoModel, IJuuskoModelCheats
{
    public const string TRANSACTIONS_FROM_DATA = "juusko";

    private int _lastCheckStageRewardPoints;

    public event Action<TurnData>? OnTurnMade;

    public int TotalPoints => State?.TotalPoints ?? 0;

    public IReadOnlyList<JuuskoSector> Sectors => State?.Config.Sectors ?? [];

    public int PlayerPosition => State?.PlayerPosition ?? 0;

    public float CurrentProgress =>
        Steps.Count == 0 ? 0 : 1 - (float)(Steps[CurrentStage].EventPoints - TotalPoints) / GetStepLength(CurrentStage);

    public IReadOnlyList<TokenAmountById> CurrentRewards => GetStepRewards(CurrentStage);

    public bool IsEventComplete => State is { IsEventComplete: true };

    public int CurrentStage => Math.Min(Steps.Count(step => step.EventPoints <= TotalPoints), Math.Max(Steps.Count - 1, 0));

    public JuuskoSector? CurrentSector => Sectors.ElementAtOrDefault(PlayerPosition);

    private IReadOnlyList<JuuskoStep> Steps => State?.Config.Steps ?? [];

    public override void Init(JuuskoState state)
    {
        base.Init(state);
        if (state.RandomSectorOverride == JuuskoSectorType.None)
            state.RandomSectorOverride = null;
        _lastCheckStageRewardPoints = state.TotalPoints;
    }

    public TurnData MakeTurn()
    {
        if (State is null || State.TokensCount <= 0)
            return new TurnData(0, []);
        var events = new List<ITurnEvent>();
        State.TokensCount--;
        events.Add(new ChangeTokensCount(State.TokensCount));
        var type = GetCurrentSectorType(out var isDynamic);
        var value = Roll(type, isDynamic);
        events.AddRange(FindActivity(type).StartTurnActivation(State, type, value, out var canPlayerMove));
        if (canPlayerMove)
            Move(value, events);
        Save();
        var turn = new TurnData(value, events);
        OnTurnMade?.Invoke(turn);
        return turn;
    }

    public void OverrideFirstDiceValue()
    {
        if (State is not null)
            dice.OverrideNextValue(State.Config.FirstDiceValue);
    }

    public IReadOnlyList<(JuuskoSectorType Type, int Position)> GetDynamicSectorsTypesWithPositions() => State is null
        ? []
        : [.. State.Config.DynamicSectors.Select(sector => (sector.SectorType, State.Config.CalculateSectorPosition(sector.StartSector, State.DynamicSectorsOffset)))];

    public IReadOnlyList<TokenAmountById> GetStepRewards(int step) => Steps.ElementAtOrDefault(step)?.Rewards ?? [];

    public int GetStepLength(int step) => Steps.ElementAtOrDefault(step) is { } own ? own.EventPoints - (step == 0 ? 0 : Steps[step - 1].EventPoints) : 0;

    public IReadOnlyList<JuuskoRewardsInfo> GetRewardsInfos() =>
        [.. Steps.Select((step, index) => new JuuskoRewardsInfo(index, step.Rewards, index < CurrentStage || IsEventComplete, index == CurrentStage))];

    public IReadOnlyList<TokenAmountById> GetChestRewardsInfos(int chestId)
    {
        if (State is null)
            return [];
        var chest = State.Config.GetChest(chestId);
        return [.. rewardsConstructor.GetResultReward(chest.BundleName, chest.Rewards)];
    }

    public JuuskoSectorType GetCurrentSectorType(out bool isDynamic)
    {
        isDynamic = State is not null && State.IsCurrentSectorDynamic();
        if (isDynamic)
            return GetDynamicSectorsTypesWithPositions().First(sector => sector.Position == PlayerPosition).Type;
        var own = CurrentSector?.SectorType ?? JuuskoSectorType.None;
        return own.Type == JuuskoSectorTypes.Random && State!.RandomSectorOverride is { } override_ ? override_ : own;
    }

    public bool IsMaxPossibleStagesCompleted() => Steps is [.., var last] && TotalPoints >= last.EventPoints;

    public void AddPoints(int value)
    {
        if (State is null)
            return;
        State.TotalPoints = Math.Max(State.TotalPoints + value, 0);
        Save();
    }

    public void ForceFinishCurrentStep()
    {
        if (State is null || Steps.Count == 0)
            return;
        State.TotalPoints = Steps[CurrentStage].EventPoints;
        Save();
    }

    private int Roll(JuuskoSectorType type, bool isDynamic)
    {
        if (type.Type != JuuskoSectorTypes.Prison)
        {
            State!.NumberAttemptsLeavePrison = 0;
            return dice.RollValue();
        }
        State!.NumberAttemptsLeavePrison++;
        var probability = isDynamic ? State.Config.InitialProbabilityLeavingDynamicPrison : State.Config.InitialProbabilityLeavingPrison;
        return dice.RollValue(probability * State.NumberAttemptsLeavePrison, type.Condition + 1);
    }

    private void Move(int sectors, List<ITurnEvent> events)
    {
        if (State!.RandomSectorOverride is not null && CurrentSector is { SectorType.Type: JuuskoSectorTypes.Random })
        {
            State.RandomSectorOverride = null;
            events.Add(new ResetSectorType(PlayerPosition));
        }
        for (var i = 0; i < sectors; i++)
        {
            State.PlayerPosition = State.Config.CalculateSectorPosition(State.PlayerPosition, 1);
            var points = Sectors[PlayerPosition].EventPoints;
            State.TotalPoints += points;
            events.Add(new SectorMove(PlayerPosition, points));
        }
        if (!Stop(events) || IsEventComplete)
            return;
        events.Add(MoveDynamicSectors());
        if (State.IsCurrentSectorDynamic())
            Stop(events);
    }

    /// <summary>Whether others may move after the player.</summary>
    private bool Stop(List<ITurnEvent> events)
    {
        while (true)
        {
            var type = GetCurrentSectorType(out _);
            var activity = FindActivity(type);
            if (activity.NeedGetStageRewardsBeforeEndTurnActivation)
                PaySteps(events);
            if (IsEventComplete)
                return true;
            events.AddRange(activity.EndTurnActivation(State!, type, out var isRepeated, out var canOthersMove));
            if (!activity.NeedGetStageRewardsBeforeEndTurnActivation)
                PaySteps(events);
            if (!isRepeated)
                return canOthersMove;
        }
    }

    private void PaySteps(List<ITurnEvent> events)
    {
        var reached = Enumerable.Range(0, Steps.Count)
            .Where(step => Steps[step].EventPoints > _lastCheckStageRewardPoints && Steps[step].EventPoints <= TotalPoints).ToList();
        _lastCheckStageRewardPoints = TotalPoints;
        foreach (var reward in reached.SelectMany(GetStepRewards))
            Pay(reward);
        State!.IsEventComplete = IsMaxPossibleStagesCompleted();
        if (reached.Count > 0)
            events.Add(new StepsRewardsReceive(reached));
    }

    private DynamicSectorsMove MoveDynamicSectors()
    {
        var before = GetDynamicSectorsTypesWithPositions();
        State!.DynamicSectorsOffset++;
        return new DynamicSectorsMove([.. before.Zip(GetDynamicSectorsTypesWithPositions(), (from, to) => new DynamicSectorMoveData(from.Type, from.Position, to.Position))]);
    }

    private IJuuskoSectorActivity FindActivity(JuuskoSectorType type)
    {
        if (activities.Find(activity => activity.Type == type.Type) is { } activity)
            return activity;
        Log.Exception(new KeyNotFoundException($"#JuuskoModel# Unable to find sector activity for type {type}"));
        return activities.Find(activity => activity.Type == JuuskoSectorTypes.Points)!;
    }
}
