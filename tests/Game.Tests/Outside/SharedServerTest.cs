using System.Diagnostics;
using Engine.Injection;
using Orvat.DeveVudodad.Quests;
using Orvat.DeveVudodad.SaveSync;
using Orvat.Framework.Saves;
using Orvat.HollinOfUsko.Configs.Impl;
using Orvat.HollinOfUsko.RemoteConfigs;
using Orvat.HollinOfUsko.Saves;
using Server;

namespace Game.Tests.SaveSync;

/// <summary>The game with a server that several computers share.</summary>
public abstract class SharedServerTest : GameTest
{
    private readonly DirectoryInfo _folder = Directory.CreateTempSubdirectory("shared-server-");
    private readonly WebServer _web;

    protected SharedServerTest()
    {
        var server = new Server.GameServer(
            _folder.FullName, "defaultkey", ServerJson.ReadContent<Neighbourhood>(Assets.Load<TextAsset>("server/neighbours")!.Text), [], () => Device.Now);
        _web = new WebServer((request, response) =>
        {
            using var reader = new StreamReader(request.InputStream);
            var answer = server.Answer(request.HttpMethod, request.Url!, request.Headers["Authorization"], reader.ReadToEnd());
            return WebServer.Write(response, answer.Json, answer.Status);
        });
    }

    protected static int Stage => Services.Resolve<ISaveStateProvider>().GameProgressSave.CurrentGameStage;

    protected void Write()
    {
        var answers = new List<bool>();
        var module = Services.Resolve<ISaveSyncModule>();
        var state = module.State;
        void Note(bool isWritten) => answers.Add(isWritten);
        module.OnSendSave += Note;
        // What is saved while a copy is on its way must not spoil it.
        Services.Resolve<ISaveEventDispatcher>().FireSaveSignal(SaveTrigger.M3SessionEnd);
        Services.Resolve<ISaveEventDispatcher>().FireSaveSignal(SaveTrigger.M3SessionEnd);
        WaitForReal(() => answers.Count == 2);
        module.OnSendSave -= Note;
        Assert.Equal(state, module.State);
    }

    protected void Restart()
    {
        NameServer();
        KillAndStartGame();
    }

    /// <summary>For the next start.</summary>
    protected void NameServer()
    {
        var address = new Uri(_web.Url);
        RemoteConfigProvider.StaticRemoteConfigOverride = new RemoteConfig { NakamaRemoteConfig = new NakamaRemoteConfig { Host = address.Host, Port = address.Port } };
    }

    protected void WaitForSync() => WaitForState(SaveSyncState.AuthedSynced);

    protected void WaitForState(SaveSyncState state) => WaitForReal(() =>
        SceneContext.Latest is not null && Services.TryResolve<ISaveSyncModule>(out var module) && module.State == state && Services.TryResolve<IGameProgressData>(out _));

    /// <summary>The port answers in its own time.</summary>
    protected void WaitForReal(Func<bool> condition)
    {
        // A busy machine may take its time as well.
        for (var waited = Stopwatch.StartNew(); waited.Elapsed < TimeSpan.FromMinutes(1) && !condition();)
        {
            Host.Step();
            Thread.Sleep(1);
        }
        Assert.True(condition());
    }
}
