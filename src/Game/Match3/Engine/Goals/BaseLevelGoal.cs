using Orvat.DeveVudodad.Match3.Impl.Core.Rules;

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

    public virtual void ForceComplete()
    {
        ToDestroyAllTargets = false;
        RealCount = ReachedCount = 0;
        Control();
    }

    /// <summary>The counters of the running level, made on the first call.</summary>
    public abstract List<TargetCounter> GetCurrentCounters();

    public abstract List<TargetCounter> GetPreviewCounters(
        BaseLevelGoal goal, LevelDesign design, LevelGoalInfo info, IContentConfig config, string generatorName, bool withInstance);

    /// <summary>The names of the templates that count.</summary>
    public abstract List<string> GetTargetRelatedContent();

    public virtual List<LevelGoal> GetLevelGoals(LevelGoalInfo info, LevelDesign design, IContentConfig config, string generatorName) =>
        GetPreviewCounters(this, design, info, config, generatorName, withInstance: false)
            .ConvertAll(counter => new LevelGoal
            {
                Name = _goalName,
                Icon = counter.GoalSprite,
                Total = GetTotal(info, design, config, generatorName),
            });

    public virtual void SetInfo(LevelGoalInfo info, SessionInfo session)
    {
    }

    /// <summary>What the level would have to offer for the goal to be met; none if it can be, or nobody can tell.</summary>
    public virtual string? FindLack(LevelDesign design) => null;

    public virtual void DestroyAllCounters()
    {
        foreach (var counter in counters)
            if (counter.Exists())
                counter.DestroyInstanceCounter();
        counters.Clear();
        sessionLevelGoals = null;
    }

    public abstract void ShowValue(TargetCounter counter);

    public void SetSessionLevelGoals(List<SessionLevelGoal> list) => sessionLevelGoals = list;

    public void InitTransform()
    {
        SceneObject.SetParent(_match3Field.SceneFolder?.SceneObject);
        Transform.Reset();
    }

    public void SubscribeToUpdate(TargetCounter counter) => counters.Add(counter);

    public void UnsubscribeFromUpdate(TargetCounter counter)
    {
        if (counters.Remove(counter))
            counter.DestroyInstanceCounter();
    }

    public void ForceUpdateCounters() => Control();

    /// <summary>How much the level asks for.</summary>
    protected abstract int GetTotal(LevelGoalInfo info, LevelDesign design, IContentConfig config, string generatorName);

    protected virtual void DecreaseRealCountWithInvokeEvent()
    {
        RealCount--;
        Match3SceneSubmodule.InvokeGoalTargetsCountDecreases(this);
    }

    /// <summary>Shows the counts and ends the level's play when all is done.</summary>
    protected void Control()
    {
        counters.RemoveAll(counter => !counter.Exists());
        // By index, because a counter that completes tells others, who may change the list.
        for (var i = 0; i < counters.Count; i++)
            if (!counters[i].IsCompleted)
                ShowValue(counters[i]);
        if (IsComplete())
            _sessionInfoModule.CurrentSessionInfo?.rule?.SetMode(PlayingMode.TargetChecking);
    }

    /// <summary>Shows on a counter, and in the session's goal beside it, how much is left.</summary>
    protected void ShowRemainder(TargetCounter counter, int remainder)
    {
        sessionLevelGoals?.ElementAtOrDefault(counters.IndexOf(counter))?.UpdateRemainder(remainder);
        if (remainder < 1)
            counter.Complete();
        else
            counter.ShowValue(remainder);
    }

    /// <summary>The running level's counter, made from its template when it is first needed.</summary>
    protected TargetCounter GetOrCreateCounter(TargetCounter? existing, TargetCounter template)
    {
        if (existing.Exists())
            return existing;
        var counter = Content.GetItem<TargetCounter>(template.SceneObject.Name)
            ?? throw new KeyNotFoundException($"The catalogue has no counter '{template.SceneObject.Name}'");
        counter.SetGoal(this);
        return counter;
    }

    /// <summary>A counter that shows a value outside a level.</summary>
    protected static TargetCounter CreatePreviewCounter(TargetCounter template, IContentConfig config, bool withInstance, int value)
    {
        var name = template.SceneObject.Name;
        var counter = (withInstance ? config.GetItemByName<TargetCounter>(name) : config.GetItemByNameWithoutInstance<TargetCounter>(name))
            ?? throw new KeyNotFoundException($"The catalogue has no counter '{name}'");
        counter.ShowValue(value);
        return counter;
    }
}
