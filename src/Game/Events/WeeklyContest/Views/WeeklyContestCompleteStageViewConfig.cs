namespace Orvat.HollinOfUsko.WeaklyContest;

/// <summary>The ranks, in the order of the stages that lead to them.</summary>
public sealed class WeeklyContestCompleteStageViewConfig : DataAsset
{
    [Authored] private List<WeeklyContestCompleteStageViewData> _completeStageViewsData = [];

    public IReadOnlyList<WeeklyContestCompleteStageViewData> CompleteStageViewsData => _completeStageViewsData;
}

public sealed class WeeklyContestCompleteStageViewData
{
    [Authored] private Sprite? _shieldSprite = null;
    [Authored] private string _stageLocalKey = "";

    public Sprite? ShieldSprite => _shieldSprite;

    public string StageLocalKey => _stageLocalKey;
}
