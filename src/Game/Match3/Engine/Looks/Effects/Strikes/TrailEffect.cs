/*
 * Moves its transform through queued points at a steady speed and shows a trail object on the way.
 * Points come in through AddPoint, Play resets the completion flag, and Launch starts the Run
 * routine in place of one still going. Both the end of the way and Stop lead to Complete, where
 * _isComplete lets only the first call through.
 */
using System.Collections;

namespace Orvat.DeveVudodad.Match3.Impl.Core;

/// <summary>A trail that runs through points.</summary>
public sealed class TrailEffect : IEffect
{
    /// <summary>
    /// Compared with a squared distance, so a point counts as reached within 0.01 units.
    /// </summary>
    private const float SquaredReach = 0.0001f;

    private readonly Queue<Vector3> _points = [];
    [Authored] private SceneObject? _trailRenderer = null;
    [Authored] private bool _isLoop = false;
    [Authored] private float _speed = 0;
    private Routine? _run;
    private bool _isComplete;

    public void AddPoint(Vector3 point) => _points.Enqueue(point);

    public override void Play()
    {
        _isComplete = false;
        base.Play();
    }

    public override void Launch()
    {
        base.Launch();
        _run?.Stop();
        _run = StartRoutine(Run());
    }

    public override void Stop()
    {
        _run?.Stop();
        base.Stop();
        Complete();
    }

    public override bool IsComplete() => _isComplete;

    /// <summary>Stopping completes the effect, which may kill it, which stops it again.</summary>
    protected override void Complete()
    {
        if (_isComplete)
            return;
        _isComplete = true;
        _trailRenderer?.SetActive(false, "its effect is over");
        base.Complete();
    }

    protected override void OnKill()
    {
        _isComplete = true;
        _trailRenderer?.SetActive(false, "its effect is over");
        _points.Clear();
        base.OnKill();
    }

    protected override void OnSceneObjectDestroyed()
    {
        _isComplete = true;
        base.OnSceneObjectDestroyed();
    }

    private IEnumerator Run()
    {
        if (_points.Count == 0)
            yield break;
        _trailRenderer?.SetActive(false, "the effect jumps to its start");
        // Peek leaves the first point in the queue, so a looping trail returns to it in later
        // rounds.
        Transform.Position = _points.Peek();
        _trailRenderer?.SetActive(true);
        while (_points.TryDequeue(out var point))
        {
            // At once, for whoever stops on the way and starts again needs the whole way.
            if (_isLoop)
                _points.Enqueue(point);
            // Each point takes at least one frame, even one already reached, so a loop whose
            // points coincide still yields.
            do
            {
                Transform.Position = Transform.Position.MoveTowards(point, _speed * GameTime.Delta);
                yield return null;
            }
            while (Vector3.DistanceSquared(Transform.Position, point) > SquaredReach);
        }
        Complete();
    }
}
