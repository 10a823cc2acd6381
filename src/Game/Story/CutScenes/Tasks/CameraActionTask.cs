using Engine.Animation;
using Engine.Graphs;
using Orvat.Framework.Graphs;
using Orvat.Framework.InputModule;

namespace Orvat.DeveVudodad.CutScenes.Tasks;

/// <summary>Changes a camera step by step.</summary>
public abstract class CameraActionTask : FrameworkActionTask<IDraggableCameraModule>
{
    private Tween? _tween;

    /// <summary>Seconds before the change begins.</summary>
    public TaskParameter<float> Delay { get; init; } = new();

    public Curve EaseCurve { get; init; } = Curve.EaseInOut;

    /// <summary>If false, the next tasks run during the change.</summary>
    public bool WaitActionFinish { get; init; } = true;

    protected void Play(Tween tween)
    {
        tween.Delay = Delay.Get(Blackboard);
        tween.Ease = Ease.Custom;
        tween.EaseCurve = EaseCurve.At;
        _tween = tween.Play();
        if (!WaitActionFinish)
            EndAction();
    }

    protected sealed override void OnUpdate()
    {
        if (_tween is { IsKilled: true })
            EndAction();
    }

    protected sealed override void OnStop(bool isInterrupted)
    {
        if (isInterrupted)
            _tween?.Kill();
    }
}
