using System.Runtime.CompilerServices;

namespace Engine;

/// <summary>
/// For objects that fixed steps move: draws them between their last two places, so that they glide on a screen of any rate.
/// Whoever moves the object otherwise sees it drawn where it is.
/// </summary>
public sealed class StepSmoothing : Component
{
    private static readonly List<StepSmoothing> Running = [];

    private Vector3 _before;
    private Vector3 _after;
    private Vector3 _exactLocal;
    private bool _hasBefore;
    private bool _isShifted;

    /// <summary>Call it when a fixed step puts the object somewhere else altogether: it then appears there without a slide.</summary>
    public void Jump() => _hasBefore = false;

    internal static void BeginStep()
    {
        foreach (var smoothing in Running)
        {
            smoothing._before = smoothing.Transform.Position;
            smoothing._hasBefore = true;
        }
    }

    internal static void EndStep()
    {
        foreach (var smoothing in Running)
        {
            smoothing._after = smoothing.Transform.Position;
            if (!smoothing._hasBefore)
                smoothing._before = smoothing._after;
        }
    }

    /// <summary>Moves all to where they are drawn, until <see cref="RestoreAll"/>.</summary>
    internal static void PlaceAll()
    {
        var share = GameTime.FixedShare;
        foreach (var smoothing in Running)
        {
            if (smoothing._before == smoothing._after || smoothing.Transform.Position != smoothing._after)
                continue;
            var transform = smoothing.Transform;
            smoothing._exactLocal = transform.LocalPosition;
            smoothing._isShifted = true;
            var drawn = Vector3.Lerp(smoothing._before, smoothing._after, share);
            transform.SetPositionSilently(transform.Parent is { } parent ? parent.WorldToLocal(drawn) : drawn);
        }
    }

    internal static void RestoreAll()
    {
        foreach (var smoothing in Running)
        {
            if (!smoothing._isShifted)
                continue;
            smoothing._isShifted = false;
            smoothing.Transform.SetPositionSilently(smoothing._exactLocal);
        }
    }

    protected override void OnEnable()
    {
        Running.Add(this);
        _hasBefore = false;
        _before = _after = Transform.Position;
    }

    protected override void OnDisable() => Running.Remove(this);

    [ModuleInitializer]
    internal static void Register() => RunOnce.BeforeFirstScene(Running.Clear);
}
