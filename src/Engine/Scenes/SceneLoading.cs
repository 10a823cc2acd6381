using System.Runtime.CompilerServices;

namespace Engine;

/// <summary>A scene on its way. Await it for the finished scene.</summary>
public sealed class SceneLoading
{
    private const float ReadProgress = 0.9f;

    private const double ShortestStep = 0.012;
    private const double LongestStep = 0.1;

    private readonly TaskCompletionSource<Scene> _completion = new();
    private bool _isAwaited;

    internal SceneLoading(string path, SceneLoadMode mode)
    {
        Path = path;
        Mode = mode;
    }

    public string Path { get; }

    public SceneLoadMode Mode { get; }

    /// <summary>While false, the scene is read but waits at a progress of 0.9.</summary>
    public bool MayActivate { get; set; } = true;

    /// <summary>From 0 to 1.</summary>
    public float Progress { get; private set; }

    public bool IsDone => _completion.Task.IsCompleted;

    public TaskAwaiter<Scene> GetAwaiter() => AsTask().GetAwaiter();

    public Task<Scene> AsTask()
    {
        _isAwaited = true;
        return _completion.Task;
    }

    internal async ValueTask Run()
    {
        try
        {
            await Wait.NextUpdate();
            // A scene that cannot be read leaves the running ones alone.
            var roots = Scenes.TakeReadAhead(Path) ?? await SteppedReading.Run(() => Assets.ReadScene(Path), StepSeconds);
            Progress = ReadProgress;
            // Beginning a scene takes long enough by itself: it has a frame of its own, and what reading left behind is cleared away before.
            if (SteppedReading.IsOn && GameTime.FrameWork > ShortestStep)
            {
                Scenes.SettleMemory();
                await Wait.NextUpdate();
            }
            if (!MayActivate)
                await Wait.Until(() => MayActivate);
            // No component is in the middle of its frame when the old scenes go.
            await Wait.FrameEnd();
            var scene = Scenes.Activate(Path, roots, Mode);
            StoredTextures.ForgetUnseenSoon();
            Progress = 1;
            _completion.SetResult(scene);
        }
        catch (Exception exception)
        {
            if (!_isAwaited)
                Log.Exception(exception);
            _completion.SetException(exception);
        }
    }

    /// <summary>Whoever waits should see that something moves. Where frames take long, reading gets as much time as they do, or it would never end.</summary>
    private static double StepSeconds() => Math.Clamp(GameTime.RealDelta / 2, ShortestStep, LongestStep);
}
