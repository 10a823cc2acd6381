using Orvat.Framework;

namespace Orvat.HollinOfUsko.Match3.Impl;

/// <summary>Lists what goes with the level, the most important first.</summary>
public sealed class ProgressLostContainer : FrameworkBehaviour<ProgressLostAggregator>
{
    [Inject] private ProgressLostAggregator _aggregator = null!;
    [Inject] private IInstantiator _instantiator = null!;
    [Authored] private ProgressLostConfig _config = null!;
    [Authored] private ProgressLostView _progressLostView = null!;
    [Authored] private int _progressLostViewsCapacity = 0;
    [Authored] private ProgressLostStep _progressLostStep = ProgressLostStep.Step2;

    protected override void OnStart()
    {
        var losses = _aggregator.UpdateAndGetProgressLostDates(_progressLostStep)
            .OrderByDescending(loss => _config.GetLostTypePriority(loss.LostType))
            .Take(_progressLostViewsCapacity);
        foreach (var loss in losses)
            _instantiator.Create(_progressLostView, SceneObject).Init(loss);
    }
}
