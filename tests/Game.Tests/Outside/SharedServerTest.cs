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
        bool? isWritten = null;
        Services.Resolve<ISaveSyncModule>().OnSendSave += written => isWritten = written;
        Services.Resolve<ISaveEventDispatcher>().FireSaveSignal(SaveTrigger.M3SessionEnd);
        WaitForReal(() => isWritten is not null);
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
        for (var i = 0; i < 5000 && !condition(); i++)
        {
            Host.Step();
            Thread.Sleep(1);
        }
        Assert.True(condition());
    }
}
