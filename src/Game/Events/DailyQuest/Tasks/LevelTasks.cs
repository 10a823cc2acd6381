using Orvat.DeveVudodad.Match3;

namespace Orvat.DeveVudodad.LiveOps.Impl.DailyQuest;

/// <summary>Counts something in each won level.</summary>
public abstract class LevelTask(DailyQuestTaskStart start, IMatch3Module match3Module) : BaseTask(start)
{
    public override void Initialize() => match3Module.OnAllTargetsIsReached += OnAllTargetsIsReached;

    public override void Dispose() => match3Module.OnAllTargetsIsReached -= OnAllTargetsIsReached;

    protected abstract int Count(ILevelSession session);

    private void OnAllTargetsIsReached(ILevelSession session) => AddProgress(Count(session));
}

public sealed class PassHardLevelsTask(DailyQuestTaskStart start, IMatch3Module match3Module) : LevelTask(start, match3Module)
{
    public const string TaskName = "pass_hard_levels";

    protected override int Count(ILevelSession session) => session.LevelData.Complexity == LevelComplexity.Hard ? 1 : 0;
}

public sealed class PassLevelsFirstTryTask(DailyQuestTaskStart start, IMatch3Module match3Module) : LevelTask(start, match3Module)
{
    public const string TaskName = "pass_levels_first_try";

    private readonly IMatch3Module _match3Module = match3Module;

    protected override int Count(ILevelSession session) => _match3Module.CurrentLevelFails < 1 ? 1 : 0;
}

public sealed class CreateRainbowTask(DailyQuestTaskStart start, IMatch3Module match3Module) : LevelTask(start, match3Module)
{
    /// <summary>Balances call it so.</summary>
    public const string TaskName = "create_bomb_booster";

    protected override int Count(ILevelSession session) => session.CreatedRainbowBalls;
}
