using System.Runtime.ExceptionServices;

namespace Engine;

/// <summary>
/// The game without window, sound and waiting: frames run by hand, each 1/60 s long, and every run is the same. What it stores lies in a folder
/// of its own that goes with it. With WATCH=1 in the environment it plays in a window all the same, at the speed of play.
/// Static state is the process's own, so one host lives at a time.
/// </summary>
public sealed class HeadlessHost : IDisposable, ILogHandler
{
    private const float FrameSeconds = 1 / 60f;

    private static HeadlessHost? _living;

    private readonly ILogHandler _formerLog = Log.Handler;
    private readonly IInputSource _formerInput = Engine.Input.Source;
    private readonly IGraphicsDevice _formerDevice = Graphics.Device;
    private readonly IAudioDevice _formerAudio = Audio.Device;
    private readonly SynchronizationContext? _formerContext = SynchronizationContext.Current;
    private readonly string _formerRoot = Folders.Root;
    private readonly DirectoryInfo _root = Directory.CreateTempSubdirectory("game-");
    private readonly List<string> _lines = [];
    private readonly Random _ids = new(1);
    private readonly GameWindow? _window;
    private Exception? _failure;

    /// <summary>Mounts all built content, or only the given folders.</summary>
    public HeadlessHost(params IReadOnlyList<ContentIndex> content)
    {
        if (_living is not null)
            throw new InvalidOperationException("Another host still lives: dispose it first");
        _living = this;
        Log.Handler = this;
        if (Environment.GetEnvironmentVariable("WATCH") == "1")
            _window = GameWindow.Open("A test", (720, 1280));
        else
            Graphics.Device = new NullGraphicsDevice();
        Audio.Device = new SilentAudioDevice();
        Folders.Root = _root.FullName;
        Input = new ScriptedInput { Step = () => Step() };
        Engine.Input.Source = Input;
        SynchronizationContext.SetSynchronizationContext(MainThread.Context);
        GameLife.Begin(content.Count > 0 ? content : BuiltContent.FindAll(), seed: 1);
        Screen.Resize(new Vector2(720, 1280));
        Device.Clock = Clock;
        Device.NewId = DrawId;
        Device.Dpi = 0;
        Device.Language = "en";
        Device.Reachability = NetworkReachability.None;
        Device.Messages = new NoDesktopMessages();
        GameTime.ConstantFrame = FrameSeconds;
    }

    /// <summary>Pointer and keys; each of its actions runs the frames that it takes.</summary>
    public ScriptedInput Input { get; }

    /// <summary>The device's clock: it runs with the frames, and tests may turn it.</summary>
    public HostClock Clock { get; } = new();

    /// <summary>What was logged since the start, as "Level: message".</summary>
    public IReadOnlyList<string> LogLines => _lines;

    /// <summary>
    /// The frame loop logs the exceptions of components and goes on, as players would want. Here the frame that logged one throws it,
    /// unless a test expects just that.
    /// </summary>
    public bool ThrowsLoggedExceptions { get; set; } = true;

    /// <summary>Loads a scene in place of the others and runs frames until it lives.</summary>
    public Scene Load(string scene)
    {
        var loading = Scenes.Load(scene).AsTask();
        Run(loading);
        return loading.Result;
    }

    public void Step(int frames = 1)
    {
        for (var i = 0; i < frames; i++)
        {
            Clock.Advance(TimeSpan.FromSeconds(FrameSeconds));
            FrameLoop.Step(FrameSeconds);
            ThrowFailure();
            _window?.Show(FrameSeconds);
        }
    }

    /// <summary>Runs frames until the condition holds. A game that gets stuck fails after the given time of play.</summary>
    public void StepUntil(Func<bool> condition, float atMostSeconds = 60)
    {
        for (var left = atMostSeconds; !condition(); left -= FrameSeconds)
        {
            if (left <= 0)
                throw new TimeoutException($"Still waiting after {atMostSeconds} s of play");
            Step();
        }
    }

    /// <summary>Runs frames until the task is over, and throws what it threw.</summary>
    public void Run(Task task, float atMostSeconds = 60)
    {
        StepUntil(() => task.IsCompleted, atMostSeconds);
        task.GetAwaiter().GetResult();
    }

    /// <summary>The log and all living objects: what one wants to see when a test fails.</summary>
    public string Describe() => $"{string.Join('\n', _lines)}\n{SceneReport.Write()}";

    public void Dispose()
    {
        if (_living != this)
            return;
        try
        {
            GameLife.End();
            ThrowFailure();
        }
        finally
        {
            _living = null;
            MainThread.EndGame();
            Log.Handler = _formerLog;
            Engine.Input.Source = _formerInput;
            _window?.Dispose();
            Graphics.Device = _formerDevice;
            Audio.Device = _formerAudio;
            Folders.Root = _formerRoot;
            _root.Delete(recursive: true);
            SynchronizationContext.SetSynchronizationContext(_formerContext);
        }
    }

    void ILogHandler.Write(LogLevel level, string message, Exception? exception)
    {
        lock (_lines)
            _lines.Add($"{level}: {message}");
        if (ThrowsLoggedExceptions && exception is not null)
            _failure ??= exception;
    }

    private Guid DrawId()
    {
        var id = new byte[16];
        _ids.NextBytes(id);
        return new Guid(id);
    }

    private void ThrowFailure()
    {
        if (_failure is not { } failure)
            return;
        _failure = null;
        ExceptionDispatchInfo.Throw(failure);
    }
}
