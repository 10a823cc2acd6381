/*
 * Measures each scene load from its start to its completion and fires the result as an
 * OnSceneLoadedSignal. SessionEvents turns that signal into an analytics event and a log line.
 */
using System.Diagnostics;
using System.Globalization;
using Orvat.Framework.Scenes;

namespace Orvat.HollinOfUsko.Analytics;

/// <summary>The player has come from one scene to another.</summary>
/// <param name="StepTime">In milliseconds.</param>
public sealed record OnSceneLoadedSignal(string From, string To, long StepTime)
{
    /// <summary>
    /// The invariant culture keeps the number's form the same whatever language the computer uses.
    /// </summary>
    public override string ToString() => string.Create(CultureInfo.InvariantCulture, $"#Signal# Scene {To} after {From} in {StepTime} ms");
}

/// <summary>Measures how long the player waits between two scenes.</summary>
public sealed class SceneLoadingTimeLogger(IScenes scenesModule, SignalBus signalBus) : IInitializable, IDisposable
{
    private const string LOADING_SCREEN_SCENE_NAME = "loading_screen";

    private readonly Stopwatch _stopwatch = new();
    private string _from = LOADING_SCREEN_SCENE_NAME;

    public void Initialize()
    {
        scenesModule.OnLoadSceneStart += OnLoadSceneStart;
        scenesModule.OnLoadLevelComplete += OnLoadLevelComplete;
    }

    public void Dispose()
    {
        scenesModule.OnLoadSceneStart -= OnLoadSceneStart;
        scenesModule.OnLoadLevelComplete -= OnLoadLevelComplete;
    }

    private void OnLoadSceneStart(ISceneData scene)
    {
        // The scene being left has to be noted now, since the completion handler is only given the
        // new one. With no current scene, the loading screen counts as the origin.
        _from = scenesModule.CurrentSceneData?.SceneName ?? LOADING_SCREEN_SCENE_NAME;
        _stopwatch.Restart();
    }

    private void OnLoadLevelComplete(ISceneLoadData scene)
    {
        _stopwatch.Stop();
        signalBus.Fire(new OnSceneLoadedSignal(_from, scene.SceneData.SceneName, _stopwatch.ElapsedMilliseconds));
    }
}
