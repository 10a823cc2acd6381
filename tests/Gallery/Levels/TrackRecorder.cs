/*
 * Waits for a level to be on screen, starts a track and saves it as soon as the level ends in one
 * of several ways. Run sets up the recording, WaitForEnd attaches Save to four events once play
 * can begin, and Save detaches from all of them, so only the first one writes the track.
 */
using Engine;
using Engine.Injection;
using Orvat.DeveVudodad.Match3;
using Orvat.DeveVudodad.Match3.Impl.Core.Tracker;
using Orvat.Framework.Tracker;

namespace Gallery.Levels;

/// <summary>Records the first level that the player reaches, which begins anew for it, until it is won, lost or left.</summary>
public sealed class TrackRecorder(string testName)
{
    private IMatch3Module _match3Module = null!;
    private IMatch3Scene _scene = null!;

    /// <summary>
    /// Looked up at each use, because the latest scene changes and there may be none yet.
    /// </summary>
    private static Container? Services => Container.Root.Resolve<SceneContextRegistry>().Latest?.Container;

    public async ValueTask Run()
    {
        await Wait.Until(() => Services?.TryResolve<IMatch3Scene>(out var scene) == true && scene.IsHudShown);
        _match3Module = Services!.Resolve<IMatch3Module>();
        CreateCheats().CreateTrack(TrackType.M3Logic, testName);
        _match3Module.OnUserCanPlay += WaitForEnd;
    }

    private static M3TrackerCheatsPart CreateCheats() => Services!.Instantiate<M3TrackerCheatsPart>(new Orvat.Framework.Cheats.Mock.Module());

    private void WaitForEnd()
    {
        // Detaches itself first, so that later calls of the event don't attach Save again.
        _match3Module.OnUserCanPlay -= WaitForEnd;
        // Kept in a field because Save has to detach from this same scene.
        _scene = Services!.Resolve<IMatch3Scene>();
        // A won level goes on by itself.
        _scene.OnFinalBlastStart += Save;
        _match3Module.OnSessionEnd += Save;
        _match3Module.OnSessionDestroy += Save;
        ApplicationEvents.Quitting += Save;
    }

    private void Save(ILevelSession? session) => Save();

    private void Save()
    {
        _scene.OnFinalBlastStart -= Save;
        _match3Module.OnSessionEnd -= Save;
        _match3Module.OnSessionDestroy -= Save;
        ApplicationEvents.Quitting -= Save;
        CreateCheats().SaveTrack();
        Log.Info($"The test lies in {Services!.Resolve<ITrackerResourcesProvider>().RootSaveDirectory}/{testName}");
    }
}
