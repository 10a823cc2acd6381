namespace Orvat.DeveVudodad.Match3.Impl.Core.LevelGoals;

/// <summary>Asks to destroy hidden areas.</summary>
public sealed class DestroyHiddenAreaGoal : BaseLevelGoal
{
    [Authored] private TargetCounter _counter = null!;
    [Authored] private BaseHiddenArea? _target = null;
    private TargetCounter? _counterInstance;

    public BaseHiddenArea? Target => _target;

    public override void SetInfo(LevelGoalInfo info, SessionInfo session)
    {
        ToDestroyAllTargets = info[LevelItemAttributes.COLLECT_ALL].Bool;
        RealCount = ReachedCount = GetTargetValue(info, session.Design);
        Match3SceneSubmodule.OnHiddenAreaDestroyed -= OnHiddenAreaDestroyed;
        Match3SceneSubmodule.OnHiddenAreaDestroyed += OnHiddenAreaDestroyed;
    }

    public override bool IsComplete() => RealCount < 1;

    public override List<TargetCounter> GetCurrentCounters() => [_counterInstance = GetOrCreateCounter(_counterInstance, _counter)];

    public override List<TargetCounter> GetPreviewCounters(
        BaseLevelGoal goal, LevelDesign design, LevelGoalInfo info, IContentConfig config, string generatorName, bool withInstance) =>
        [CreatePreviewCounter(_counter, config, withInstance, GetTargetValue(info, design))];

    public override List<string> GetTargetRelatedContent() => _target is null ? [] : [_target.SceneObject.Name];

    public override void ShowValue(TargetCounter counter) => ShowRemainder(counter, ReachedCount);

    protected override int GetTotal(LevelGoalInfo info, LevelDesign design, IContentConfig config, string generatorName) =>
        GetTargetValue(info, design);

    protected override void OnKill()
    {
        base.OnKill();
        Match3SceneSubmodule.OnHiddenAreaDestroyed -= OnHiddenAreaDestroyed;
    }

    private int GetTargetValue(LevelGoalInfo info, LevelDesign design) => info[LevelItemAttributes.COLLECT_ALL].Bool
        ? design.hiddenAreas.Count(area => area.Name == _target?.SceneObject.Name)
        : info[LevelItemAttributes.COUNT].Int;

    private void OnHiddenAreaDestroyed(BaseHiddenArea victim)
    {
        if (_target?.EqualContent(victim) != true || !ToDestroyAllTargets && RealCount <= 0)
            return;
        DecreaseRealCountWithInvokeEvent();
        ReachedCount = RealCount;
        Control();
    }
}
