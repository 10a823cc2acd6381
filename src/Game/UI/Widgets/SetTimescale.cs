using Engine.Graphs;
using Orvat.DeveVudodad.SkipButton;
using Orvat.Framework.Graphs;

namespace Orvat.Framework.Gui.Impl;

/// <summary>Lets the game go over to another speed. A player who hurries decides on the speed alone.</summary>
public sealed class SetTimescale : FrameworkActionTask<ISkipCutscene>
{
    [Inject] private ISkipCutscene _skipCutsceneModule = null!;

    [Authored] private TaskParameter<float> _executionTime = new() { Value = 1 };
    [Authored] private TaskParameter<float> _timeScale = new() { Value = 1 };

    private float _currentTime;
    private float _startScale;

    protected override void OnExecute()
    {
        _currentTime = 0;
        _startScale = GameTime.Scale;
        if (!_skipCutsceneModule.IsTimeScaleDefault)
        {
            EndAction();
            return;
        }
        _skipCutsceneModule.OnTimeScaleBecomeIncrease += OnTimeScaleBecomeIncrease;
    }

    protected override void OnUpdate()
    {
        var duration = _executionTime.Get(Blackboard);
        var target = _timeScale.Get(Blackboard);
        // The game's own clock would never come to the end of its own stop, nor out of it.
        _currentTime += (target == 0 || _startScale == 0 ? GameTime.Unscaled : GameTime.Scaled).Delta;
        var share = duration > 0 ? Math.Clamp(_currentTime / duration, 0, 1) : 1;
        GameTime.Scale = _startScale + (target - _startScale) * share;
        if (share >= 1)
            EndAction();
    }

    protected override void OnStop(bool isInterrupted) => _skipCutsceneModule.OnTimeScaleBecomeIncrease -= OnTimeScaleBecomeIncrease;

    private void OnTimeScaleBecomeIncrease() => EndAction();
}
