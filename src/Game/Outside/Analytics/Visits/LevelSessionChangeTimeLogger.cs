/*
 * Times two waits around a match-3 level with two stopwatches, and reports each as an
 * OnSceneLoadedSignal in which the level start window stands as one of the two scenes. The end of
 * a session starts the first watch and StopWatchFieldToStartProcess ends it;
 * StartWatchStartToFieldProcess starts the second and the next field ends it. While the champions'
 * tournament is active, none of these steps does anything.
 */
using System.Diagnostics;
using Orvat.DeveVudodad.Match3;
using Orvat.Framework.Scenes;
using Orvat.HollinOfUsko.Nakama;

namespace Orvat.HollinOfUsko.Analytics;

/// <summary>Measures how long the player waits between a level and the window of the next one, and from there to its field. The league has no such pauses.</summary>
public sealed class LevelSessionChangeTimeLogger(
    IMatch3Scene match3Scene, IMatch3Module match3Module, IChampionsTournament championsTournament, IScenes scenesModule, SignalBus signalBus)
    : IInitializable, IDisposable
{
    private const string LEVEL_START_GLG = "level_start_dlg";

    private readonly Stopwatch _fromStartToFieldTime = new();
    private readonly Stopwatch _fromFieldToStartTime = new();
    /// <summary>
    /// Set when the player starts from the window, and cleared by the first field after that. A
    /// field that comes without such a start, or a second one after it, reports nothing.
    /// </summary>
    private bool _isOpenFromMatch3LevelStart;

    private string SceneName => scenesModule.CurrentSceneData?.SceneName ?? "";

    public void Initialize()
    {
        match3Scene.OnFieldCreated += OnFieldCreate;
        match3Module.OnSessionEnd += OnSessionEnd;
    }

    public void Dispose()
    {
        match3Scene.OnFieldCreated -= OnFieldCreate;
        match3Module.OnSessionEnd -= OnSessionEnd;
    }

    /// <summary>The window is there.</summary>
    public void StopWatchFieldToStartProcess()
    {
        if (championsTournament.IsActive)
            return;
        // Stopping keeps the elapsed time for the signal; it is 0 if no session has ended yet.
        _fromFieldToStartTime.Stop();
        signalBus.Fire(new OnSceneLoadedSignal(SceneName, LEVEL_START_GLG, _fromFieldToStartTime.ElapsedMilliseconds));
    }

    /// <summary>The player wants to play.</summary>
    public void StartWatchStartToFieldProcess()
    {
        if (championsTournament.IsActive)
            return;
        _fromStartToFieldTime.Restart();
        _isOpenFromMatch3LevelStart = true;
    }

    private void OnSessionEnd()
    {
        if (!championsTournament.IsActive)
            _fromFieldToStartTime.Restart();
    }

    private void OnFieldCreate(ILevelSession? session)
    {
        if (championsTournament.IsActive || !_isOpenFromMatch3LevelStart)
            return;
        _isOpenFromMatch3LevelStart = false;
        _fromStartToFieldTime.Stop();
        signalBus.Fire(new OnSceneLoadedSignal(LEVEL_START_GLG, SceneName, _fromStartToFieldTime.ElapsedMilliseconds));
    }
}
