using Engine;
using Engine.Injection;
using Orvat.DeveVudodad.Match3;
using Orvat.DeveVudodad.Match3.Impl;
using Orvat.DeveVudodad.Match3.Impl.Core.Tracker;
using Orvat.Framework.Tracker;

namespace Workbench.Levels;

/// <summary>Records the first level that the player reaches, which begins anew for it, until it is won, lost or left.</summary>
public sealed class TrackRecorder(string testName)
{
    private M3TrackerCheatsPart _cheats = null!;
    private IMatch3Module _match3Module = null!;
    private IMatch3Scene _scene = null!;

    private static Container? Services => SceneContext.Latest?.Container;

    /// <summary>Returns when the player may make the first move that counts.</summary>
    public async Task Begin()
    {
        await Wait.Until(() => Services?.TryResolve<IMatch3Scene>(out var scene) == true && scene.IsHudShown);
        _match3Module = Services!.Resolve<IMatch3Module>();
        _cheats = Services.Instantiate<M3TrackerCheatsPart>(new Orvat.Framework.Cheats.Mock.Module());
        _cheats.CreateTrack(TrackType.M3Logic, testName);
        var playing = new CheckUserCanPlayM3();
        playing.InitCondition();
        await Wait.Until(() => playing.IsAllow.CurrentValue);

        _scene = Services!.Resolve<IMatch3Scene>();
        // A won level goes on by itself.
        _scene.OnFinalBlastStart += OnLevelOver;
        _match3Module.OnSessionDestroy += OnLevelOver;
        _match3Module.OnSessionEnd += Save;
        ApplicationEvents.Quitting += Save;
    }

    private void OnLevelOver(ILevelSession? session) => Save();

    private void Save()
    {
        _scene.OnFinalBlastStart -= OnLevelOver;
        _match3Module.OnSessionDestroy -= OnLevelOver;
        _match3Module.OnSessionEnd -= Save;
        ApplicationEvents.Quitting -= Save;
        // The player may have saved it already, by its keys.
        if (TestHelper.TrackName is not null)
            _cheats.SaveTrack();
        Log.Info($"The test lies in {Services!.Resolve<ITrackerResourcesProvider>().RootSaveDirectory}/{testName}");
    }
}
