using System.Runtime.CompilerServices;

namespace Engine.Animation;

/// <summary>Moves all playing tweens once a frame, in the order in which they were started.</summary>
internal static class TweenDriver
{
    private static readonly List<Tween> Running = [];

    public static void Add(Tween tween)
    {
        if (tween.IsDriven)
            return;
        tween.IsDriven = true;
        Running.Add(tween);
    }

    public static void Reserve(int count) => Running.EnsureCapacity(count);

    public static void KillAll(object owner)
    {
        foreach (var tween in Running.Where(tween => owner.Equals(tween.Owner)).ToList())
            tween.Kill();
    }

    private static void Run()
    {
        var count = Running.Count;
        var (next, kept) = (0, 0);
        while (next < count)
        {
            try
            {
                for (; next < count; next++)
                {
                    var tween = Running[next];
                    if (tween.IsPlaying)
                        tween.Advance();
                    if (!tween.IsPlaying)
                        tween.IsDriven = false;
                    else if (kept++ != next)
                        Running[kept - 1] = tween;
                }
            }
            catch (Exception exception)
            {
                // An error ends only the tween that made it: the loop comes by it again and drops it.
                Log.Exception(exception);
                End(Running[next]);
            }
        }
        Running.RemoveRange(kept, count - kept);
    }

    private static void End(Tween tween)
    {
        try
        {
            tween.Kill();
        }
        catch (Exception exception)
        {
            Log.Exception(exception);
        }
    }

    [ModuleInitializer]
    internal static void Register() => RunOnce.BeforeFirstScene(() =>
    {
        Running.Clear();
        FrameLoop.Subscribe(FramePhase.Update, Run, FrameOrder.Animation);
    });
}
