using System.Runtime.CompilerServices;

namespace Engine.Animation;

/// <summary>Moves all playing tweens once a frame, in the order in which they were started.</summary>
internal static class TweenDriver
{
    private static readonly List<Tween> Running = [];
    private static readonly HashSet<Tween> Known = new(ReferenceEqualityComparer.Instance);

    public static void Add(Tween tween)
    {
        if (Known.Add(tween))
            Running.Add(tween);
    }

    private static void Run()
    {
        var count = Running.Count;
        var kept = 0;
        for (var i = 0; i < count; i++)
        {
            var tween = Running[i];
            if (tween.IsPlaying)
                Advance(tween);
            if (tween.IsPlaying)
                Running[kept++] = tween;
            else
                Known.Remove(tween);
        }
        Running.RemoveRange(kept, count - kept);
    }

    private static void Advance(Tween tween)
    {
        try
        {
            tween.Advance();
        }
        catch (Exception exception)
        {
            Log.Exception(exception);
            tween.Kill();
        }
    }

    [ModuleInitializer]
    internal static void Register() => RunOnce.BeforeFirstScene(() =>
    {
        Running.Clear();
        Known.Clear();
        FrameLoop.Subscribe(FramePhase.Update, Run, FrameOrder.Animation);
    });
}
