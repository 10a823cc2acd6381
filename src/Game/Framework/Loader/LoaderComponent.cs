using System.Diagnostics;
using System.Globalization;
using System.Runtime.CompilerServices;
using Orvat.Analytics.Tech;
using Orvat.Framework.Analytics;

namespace Orvat.Framework.Loader.Impl;

/// <summary>
/// Runs the steps of the start in their order. Each is served by the container that the steps before it made; when one fails,
/// the game begins anew from its first scene, but not for ever.
/// </summary>
public sealed class LoaderComponent : Component, ILoader
{
    /// <summary>What fails so often in a row fails for ever.</summary>
    private const int MostRestarts = 3;

    private static int _restarts;

    /// <summary>The start before this one, in the same run, ended with an error.</summary>
    public static bool HasFailed { get; private set; }

    [Authored] private List<LoaderProcess?> _loaderProcesses = [];

    private Container? _container;
    private SignalBus? _signalBus;
    private ITechAnalytics? _techAnalytics;
    private IFirstSessionDataProvider? _firstSessionDataProvider;
    private LoaderProcess? _currentProcess;
    private string _sessionId = "";

    public event Action? OnLoadComplete;

    public bool IsPause { get; set; }

    public string Label => _currentProcess?.Label ?? "";

    public int TotalParts { get; private set; }

    public int CurrentPart { get; private set; }

    public float Progress { get; private set; }

    protected override void OnWake()
    {
        _sessionId = Guid.NewGuid().ToString();
        TotalParts = _loaderProcesses.Count;
    }

    protected override void OnStart() => Load().Forget();

    protected override void OnDestroy() => Device.IsInHurry = false;

    private async ValueTask Load()
    {
        for (var i = 0; i < TotalParts; i++)
        {
            // Whoever wants to hold back the first step has a frame to say so.
            if (i == 0 || IsPause)
                await Wait.While(() => IsPause, DestroyToken);
            if (_loaderProcesses[i] is not { } process)
                continue;
            Serve(process);

            CurrentPart = i;
            _currentProcess = process;
            Progress = (float)i / TotalParts;
            Device.IsInHurry = !process.IsForPlayer;
            var watch = Stopwatch.StartNew();
            try
            {
                _container = await Run(process, i) ?? _container;
            }
            catch (Exception exception) when (!IsDestroyed)
            {
                Restart(exception);
                return;
            }
            if (_signalBus is null)
                _container?.TryResolve(out _signalBus);
            Report(process, watch.Elapsed);
        }
        Device.IsInHurry = false;
        Complete();
    }

    /// <summary>What a step lacks it would lack again, so the game doesn't begin anew for it.</summary>
    private void Serve(LoaderProcess process)
    {
        try
        {
            _container?.Inject(process);
            FindAnalytics();
        }
        catch
        {
            Log.Error($"[Loader] The start ends before \"{process.NameAnalytics}\", which lacks a service");
            ApplicationEvents.Quit();
            throw;
        }
    }

    private async ValueTask<Container?> Run(LoaderProcess process, int index)
    {
        var progress = new MainThreadProgress(process.IsSeparatelyProgress
            ? value => Progress = value
            : value => Progress = (index + value) / TotalParts);
        var run = process.Run(progress, CancellationToken.None);
        if (process.ShouldWaitForCompletion)
            return await run;
        run.AsTask().Forget();
        return null;
    }

    private void FindAnalytics()
    {
        if (_techAnalytics is not null || _container is null || !_container.TryResolve(out _techAnalytics))
            return;
        _container.TryResolve(out _firstSessionDataProvider);
        LogEvent("tech_load_progress", ("gpu", Graphics.Device.Name), ("resolution", $"{Screen.Size.X}:{Screen.Size.Y}"));
    }

    private void Report(LoaderProcess process, TimeSpan time)
    {
        var info = process.AdditionalInfoAnalytics;
        var more = info.Length == 0 ? "" : $", additional info: \"{info}\"";
        Log.Info(string.Create(
            CultureInfo.InvariantCulture,
            $"#Loading Process# Loading Process: \"{process.NameAnalytics}\" completed {more}, duration=\"{time.TotalSeconds:0.00}\""));
        if (process.FireAnalyticsSignal)
            _signalBus?.Fire(new OnLoadingProcessSignal(process.NameAnalytics, info, (long)time.TotalMilliseconds));
    }

    private void Complete()
    {
        _restarts = 0;
        HasFailed = false;
        Progress = 1;
        LogEvent("tech_load_progress_success");
        var seconds = (float)GameTime.SinceStart;
        _signalBus?.Fire(new OnLoadCompleteSignal(seconds));
        Log.Info(string.Create(CultureInfo.InvariantCulture, $"[Loader] Loading time is {seconds} seconds"));
        OnLoadComplete?.Invoke();
    }

    private void Restart(Exception exception)
    {
        LogEvent("tech_load_progress_failed", ("error", exception.Message));
        if (exception is LoadingProcessRestartException)
            Log.Info($"LoadingProcessRestart: {exception.Message}");
        else
            Log.Exception(exception);
        HasFailed |= exception is not LoadingProcessRestartException;
        if (_restarts++ < MostRestarts)
        {
            Engine.Scenes.Load(0);
            return;
        }
        Log.Error("[Loader] The start fails again and again: the game ends");
        ApplicationEvents.Quit();
    }

    [ModuleInitializer]
    internal static void Register() => RunOnce.BeforeFirstScene(() => (_restarts, HasFailed) = (0, false));

    private void LogEvent(string name, params ReadOnlySpan<(string Key, string Value)> details)
    {
        if (_techAnalytics is null)
            return;
        List<KeyValuePair<string, string>> texts = [new("id", _sessionId)];
        foreach (var (key, value) in details)
            texts.Add(new(key, value));
        if (_techAnalytics.SaveStateSourceFile is { Length: > 0 } source)
            texts.Add(new("save_source", source));
        _techAnalytics.LogEvent(new TechEvent
        {
            Name = name,
            StringParameters = [.. texts],
            LongParameters = _firstSessionDataProvider is { } session ? [new("first", session.IsFirstSession ? 1 : 0)] : null,
            DoubleParameters = [new("time", GameTime.SinceStart)],
        });
    }
}
