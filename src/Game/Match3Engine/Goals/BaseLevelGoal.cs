using Engine.UI;

namespace Orvat.DeveVudodad.Match3.Impl.Core.LevelGoals;

/// <summary>What a level asks for, while it is played: counts what is done and tells its counters.</summary>
public abstract class BaseLevelGoal : ILiveContent
{
    [Inject] protected Match3Field _match3Field = null!;
    [Inject] protected IMatch3SessionInfoModule _sessionInfoModule = null!;
    [Authored] private string _goalName = "";
    protected readonly List<TargetCounter> counters = [];

    /// <summary>One for each counter, once the level session stands.</summary>
    protected List<SessionLevelGoal>? sessionLevelGoals;

    public string GoalName => _goalName;

    /// <summary>Targets that still have to be hit.</summary>
    public int RealCount { get; set; }

    /// <summary>Targets that the counter still shows.</summary>
    protected int ReachedCount { get; set; }

    /// <summary>Targets go on counting after the count has come to 0.</summary>
    protected bool ToDestroyAllTargets { get; set; }

    public abstract bool IsComplete();

    public virtual void ForceComplete() => throw new NotImplementedException();

    /// <summary>The counters of the running level, made on the first call.</summary>
    public abstract List<TargetCounter> GetCurrentCounters();

    public abstract List<TargetCounter> GetPreviewCounters(
        BaseLevelGoal goal, LevelDesign design, LevelGoalInfo info, IContentConfig config, string generatorName, bool withInstance);

    /// <summary>The names of the templates that count.</summary>
    public abstract List<string> GetTargetRelatedContent();

    public virtual List<LevelGoal> GetLevelGoals(LevelGoalInfo info, LevelDesign design, IContentConfig config, string generatorName) =>
        throw new NotImplementedException();

    public virtual void SetInfo(LevelGoalInfo info, SessionInfo session)
    {
    }

    public virtual void DestroyAllCounters() => throw new NotImplementedException();

    public abstract void ShowValue(TargetCounter counter);

    public void SetSessionLevelGoals(List<SessionLevelGoal> list) => sessionLevelGoals = list;

    public void InitTransform() => throw new NotImplementedException();

    public void SubscribeToUpdate(TargetCounter counter) => counters.Add(counter);

    public void UnsubscribeFromUpdate(TargetCounter counter) => throw new NotImplementedException();

    public void ForceUpdateCounters() => Control();

    protected virtual void DecreaseRealCountWithInvokeEvent() => throw new NotImplementedException();

    /// <summary>Shows the counts and ends the level's play when all is done.</summary>
    protected void Control() => throw new NotImplementedException();
}
