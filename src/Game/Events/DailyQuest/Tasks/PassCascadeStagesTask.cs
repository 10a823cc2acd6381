using Orvat.DeveVudodad.Cascades;

namespace Orvat.DeveVudodad.LiveOps.Impl.DailyQuest;

public sealed class PassCascadeStagesTask(DailyQuestTaskStart start, ICascade cascade, LiveOpsActionsLauncher launcher) : BaseTask(start)
{
    public const string TaskName = "pass_cascade_stages";

    private int _seenStages;

    private int Stages => cascade.GetCompletedStagesCountByCollectedPoints(cascade.Collected);

    public override void Initialize()
    {
        _seenStages = Stages;
        cascade.OnCollectedChanged += OnCollectedChanged;
        launcher.OnActionLaunched += OnActionLaunched;
    }

    public override void Dispose()
    {
        cascade.OnCollectedChanged -= OnCollectedChanged;
        launcher.OnActionLaunched -= OnActionLaunched;
    }

    /// <summary>Another cascade begins from the bottom, and one that was running is there only from now on.</summary>
    private void OnActionLaunched(BaseLiveOpsAction action) => _seenStages = Stages;

    private void OnCollectedChanged(int points)
    {
        AddProgress(Stages - _seenStages);
        _seenStages = Math.Max(_seenStages, Stages);
    }
}
