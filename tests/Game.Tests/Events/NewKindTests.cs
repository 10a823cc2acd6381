using Engine.Injection;
using Engine.UI;
using Orvat.DeveVudodad.LiveOps;
using Orvat.DeveVudodad.LiveOps.Impl;
using Orvat.DeveVudodad.Match3;
using Orvat.Framework;
using Orvat.Framework.Loader.Impl;
using Orvat.HollinOfUsko.LevelWindows.Impl;

namespace Game.Tests.LiveOps;

/// <summary>Whoever builds an event lays new files, and changes none of those that are there. This one counts won levels.</summary>
public sealed class NewKindTests() : GameTest(Files.Lay())
{
    private static JugglingAction? Juggling => Services.Resolve<ILiveOpsActionLauncher>().GetLaunchedLiveOpsAction<JugglingAction>();

    [Fact]
    public void AnEventIsAddedByFilesAlone()
    {
        WaitForHome();
        Assert.Null(Juggling);
        WinNextLevel();
        WaitForHome();
        Assert.Equal(0, Juggling!.State.Balls);
        Assert.Equal("juggling", Scenes.Active.Find<LiveOpsActionView>()!.Id);
        WinNextLevel();
        WaitForHome();
        CloseAndStartGame();
        WaitForHome();
        Assert.Equal(1, Juggling!.State.Balls);
    }

    private void WinNextLevel()
    {
        PlayLevel();
        WaitForLevel();
        WinLevel();
        WaitFor<UskoWellDoneDialog>().OnPointerClick(new PointerEvent(0));
    }

    private static class Files
    {
        public static ContentIndex Lay()
        {
            var folder = Path.Combine(AppContext.BaseDirectory, "juggling");
            Write("contexts/main/juggling.xml", "<NewKindTests.JugglingInstaller />");
            Write("match3/field/juggling.xml", "<NewKindTests.JugglingM3Installer />");
            Write("live-ops/views/juggling.xml", """<ActionViewDataById _hudViewReference="juggling/icon" />""");
            Write("juggling/icon.xml", """<Rect template="live-ops/offers/treasures/icon" />""");
            Write("live-ops/calendars/default/juggling.json", """
                {"LiveOpsActionsData": [{"ActionId": "juggling", "ActionType": "juggling", "IsActive": true, "Groups": ["juggling"], "HudLocation": 1, "_duration": "600",
                  "RequirementsVariants": [{"LaunchRules": {"RunningGroup": {"Exclude": "juggling"}, "Level": {"Include": "1.."}, "IsOnboardingCalendarActive": true}}]}]}
                """);
            return SourceFolder.Index(folder);

            void Write(string path, string text) => SafeFile.WriteAllBytes(Path.Combine(folder, path), System.Text.Encoding.UTF8.GetBytes(text));
        }
    }

    public sealed class JugglingInstaller : SerializedAssetInstaller
    {
        public override void InstallBindings() => Container.BindLiveOpsAction<JugglingAction>("juggling");
    }

    public sealed class JugglingM3Installer : SerializedAssetInstaller
    {
        public override void InstallBindings() => Container.BindAll<JugglingCounter>();
    }

    public sealed class JugglingState
    {
        public int Balls { get; set; }
    }

    public sealed class JugglingAction : BaseLiveOpsAction
    {
        public JugglingAction(LiveOpsActionLaunchData launchData, LiveOpsActionServices services)
            : base(launchData, services)
        {
            TryDeserializeState(launchData.ActionStateJson, out JugglingState state);
            State = state;
        }

        public override string AnalyticsShortName => "ju";

        public JugglingState State { get; }

        protected override string GetSaveSateJson() => RecordJson.Write(State);
    }

    public sealed class JugglingCounter(IMatch3Module match3Module, ILiveOpsActionLauncher launcher) : IInitializable, IDisposable
    {
        public void Initialize() => match3Module.OnSessionWin += Throw;

        public void Dispose() => match3Module.OnSessionWin -= Throw;

        private void Throw(ILevelSession session)
        {
            if (launcher.TryGetLaunchedLiveOpsAction<JugglingAction>(out var juggling))
                juggling.State.Balls++;
        }
    }
}
