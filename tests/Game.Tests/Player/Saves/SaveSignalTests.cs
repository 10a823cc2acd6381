using System.Reflection;
using Engine.Injection;
using Orvat.DeveVudodad.Tokens;
using Orvat.Framework.Saves;
using Orvat.Framework.Scenes;
using Orvat.HollinOfUsko.Saves;

namespace Game.Tests.Saves;

public sealed class SaveSignalTests : SaveHost
{
    private readonly List<string> _events = [];
    private readonly SceneEvents _scenes;
    private readonly Container _container;

    public SaveSignalTests()
    {
        _container = Start();
        var scenes = DispatchProxy.Create<IScenes, SceneEvents>();
        _scenes = (SceneEvents)scenes;
        _container.Bind<IScenes>().ToInstance(scenes);
        _container.DeclareSignal<OnTokenAmountChangedSignal>(mayBeUnheard: true);
        _container.BindSaveSignals();
        _container.InstallManagers();
        _container.Start();
        var dispatcher = _container.Resolve<ISaveEventDispatcher>();
        _container.Resolve<InitializableManager>().Initialize();
        _container.Resolve<DisposableManager>();
        dispatcher.OnBeforeApplicationFocus += hasFocus => _events.Add($"focus {hasFocus}");
        dispatcher.OnBeforeApplicationQuit += () => _events.Add("quit");
        _container.Resolve<SignalBus>().Subscribe<BeforeSaveStateSignal>(signal => _events.Add($"{signal.SaveTrigger}"));
    }

    private int Writes => Host.LogLines.Count(line => line == "Log: #Save# Save state on disc.");

    [Fact]
    public void TheGameIsSavedWhenThePlayerMayLeave()
    {
        ApplicationEvents.SetFocus(false);
        ApplicationEvents.SetFocus(true);
        _scenes.Unload?.Invoke();
        ApplicationEvents.RaiseQuitting();

        Assert.Equal(["focus False", "ApplicationUnfocus", "focus True", "SceneUnload", "quit", "ApplicationQuit"], _events);
        _container.Dispose();
        Assert.Null(_scenes.Unload);
    }

    [Fact]
    public void WhoeverStaysIsSavedNowAndThen()
    {
        var bus = _container.Resolve<SignalBus>();
        for (var second = 0; second < 20; second++)
        {
            bus.Fire(new OnTokenAmountChangedSignal(1, 0, "chest"));
            Host.Step(60);
        }
        Assert.Equal(["Meanwhile"], _events);
    }

    [Fact]
    public void OnlyWhatChangedIsWritten()
    {
        var saves = _container.Resolve<ISaveStateProvider>();
        var bus = _container.Resolve<SignalBus>();
        bus.Fire(new SaveSignal(SaveTrigger.Purchase));
        bus.Fire(new SaveSignal(SaveTrigger.Purchase));
        Assert.Equal(1, Writes);

        var changing = bus.Subscribe<BeforeSaveStateSignal>(() => saves.GetSave().GameProgress.ExitLevelId = "L1");
        bus.Fire(new SaveSignal(SaveTrigger.Purchase));
        Assert.Equal(2, Writes);
        Assert.Equal("L1", StartSaves().GetSave().GameProgress.ExitLevelId);
    }

    /// <summary>One mallet less and one day more is no balance.</summary>
    [Fact]
    public void ChangesThatEvenOutAreWrittenToo()
    {
        var token = _container.Resolve<ISaveStateProvider>().GetSave().Token;
        var bus = _container.Resolve<SignalBus>();
        (token.HardGetTotal, token.HardSpendTotal) = (1, 2);
        bus.Fire(new SaveSignal(SaveTrigger.Purchase));
        (token.HardGetTotal, token.HardSpendTotal) = (2, 1);
        bus.Fire(new SaveSignal(SaveTrigger.Purchase));
        Assert.Equal(2, Writes);
    }

    [Fact]
    public void AFailedSaveIsTriedAgain()
    {
        Host.ThrowsLoggedExceptions = false;
        var bus = _container.Resolve<SignalBus>();
        Directory.Delete(SavesFolder);
        File.WriteAllText(SavesFolder, "in the way");
        bus.Fire(new SaveSignal(SaveTrigger.Purchase));
        Assert.Equal(0, Writes);

        File.Delete(SavesFolder);
        bus.Fire(new SaveSignal(SaveTrigger.Purchase));
        Assert.Equal(1, Writes);
    }

    /// <summary>Scenes of which only one event is known.</summary>
    public class SceneEvents : DispatchProxy
    {
        public Action? Unload { get; private set; }

        protected override object? Invoke(MethodInfo? targetMethod, object?[]? args)
        {
            Unload = targetMethod!.Name switch
            {
                "add_OnSceneUnload" => Unload + (Action)args![0]!,
                "remove_OnSceneUnload" => Unload - (Action)args![0]!,
                var other => throw new NotSupportedException(other),
            };
            return null;
        }
    }
}
