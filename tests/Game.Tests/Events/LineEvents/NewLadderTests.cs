using Engine.Injection;
using Orvat.DeveVudodad.LiveOps;
using Orvat.DeveVudodad.LiveOps.Impl.TokenEvents;
using Orvat.DeveVudodad.Tokens;
using Orvat.Framework.Assets;
using Orvat.Framework.Loader.Impl;
using Orvat.HollinOfUsko.LevelWindows.Impl;
using Orvat.HollinOfUsko.LineEvents;

namespace Game.Tests.LineEvents;

/// <summary>A ladder with a lesson of its own and a place beside the window from which levels start is new files only.</summary>
public sealed class NewLadderTests() : GameTest(Files.Lay())
{
    private static BerriesAction? Action => Services.Resolve<ILiveOpsActionLauncher>().GetLaunchedLiveOpsAction<BerriesAction>();

    [Fact]
    public void ALadderIsAddedByFilesAlone()
    {
        WinNextLevel();
        Press<LineEventStartWindow>("Go");
        WaitFor<LineEventWindow>();
        Host.StepUntil(() => IsTeaching);
        LeaveLesson();
        Press<LineEventWindow>("Play");
        var icons = WaitFor<LevelDialogController>().SceneObject.GetComponentsInChildren<LineEventHudElement>();
        Assert.Equal("berries", Assert.Single(icons).Id);

        WinNextLevel();
        WaitForHome();
        CloseAndStartGame();
        WaitForHome();
        Assert.Equal(10, Action!.LineEvent.TokensCount);
        Assert.Equal(1, Action.LineEvent.GetCompletedStagesCount(10));
        Assert.False(Action.IsTutorialDue);
    }

    private void WinNextLevel()
    {
        PlayLevel();
        WaitForLevel();
        WinLevel();
        WaitFor<UskoWellDoneDialog>().OnPointerClick(new(0));
    }

    private static class Files
    {
        public static ContentIndex Lay()
        {
            var folder = Path.Combine(AppContext.BaseDirectory, "berries");
            Write("contexts/main/berries.xml", """<NewLadderTests.BerriesInstaller _resources="berries/resources" />""");
            Write("live-ops/calendars/default/berries.json", """
                {"LiveOpsActionsData": [{"ActionId": "berries", "ActionType": "berries", "IsActive": true, "IsRestartable": true, "Groups": ["berries"], "HudLocation": 1, "_duration": "2880",
                  "RequirementsVariants": [{"LaunchRules": {"RunningGroup": {"Exclude": "berries"}, "Level": {"Include": "1.."}, "DayOfWeek": "mo", "WeekPeriod": 1, "IsOnboardingCalendarActive": true}}]}]}
                """);
            Write("live-ops/views/berries.xml", """<ActionViewDataById _nameLocalKey="stars_name" />""");
            Write("berries/resources.xml", """
                <NewLadderTests.BerriesResources _bannerWindow="berries/start" _mainWindow="berries/window" _hudIcon="berries/icon" _levelStartHudIcon="berries/icon"
                  _tutorialCutscene="berries/lesson" _rewardIcon="puppets/token"><_configs><Item key="default" value="berries/balance" /></_configs></NewLadderTests.BerriesResources>
                """);
            Write("berries/balance.json", """
                {"TokensByComplexities": [{"_levelComplexity": 0, "_amount": 10}], "Stages": [
                  {"BundleName": "berries_1", "Stage": 1, "Length": 10, "Rewards": [{"_id": "Coin", "_amount": 20}]},
                  {"BundleName": "berries_2", "Stage": 2, "Length": 20, "Rewards": [{"_id": "Coin", "_amount": 40}, {"_id": "Rocket", "_amount": 1}], "ChestType": 1}]}
                """);
            Write("berries/icon.xml", """<Rect template="live-ops/line/icon"><Rect name="Body/Button/Icon"><Image sprite="puppets/ticket" /></Rect></Rect>""");
            Write("berries/start.xml", """<Rect name="BerriesStart" template="live-ops/line/start"><ThemedWindow _theme="puppets/theme" /></Rect>""");
            Write("berries/window.xml", """
                <Rect name="Berries" template="live-ops/line/window">
                  <ThemedWindow _theme="puppets/theme" />
                  <LineEventWindow _pictures="#Picture" _lockedHintText="puppets_locked" />
                  <Rect name="Content">
                    <Rect name="Picture"><NewLadderTests.Basket /></Rect>
                    <Rect name="Play"><OpenLevelStartButtonComponent _window="#Berries" _from="berries" _button="#Play" /></Rect>
                  </Rect>
                </Rect>
                """);
            Write("berries/lesson.xml", """
                <Graph parameters="thing, darkness, hand, pointer, window">
                  <_states>
                    <Item name="Show">
                      <GetSceneObjectViewByTemplate on="Layers/Main" viewSceneObject="berries/window"><saveAs variable="window" /></GetSceneObjectViewByTemplate>
                      <FindChildByNameRectTransform on="window" childName="Plate"><saveAs variable="thing" /></FindChildByNameRectTransform>
                      <SubGraph graph="story/point-out" />
                      <exits><Item to="End"><CheckTouchUp patience="30" /></Item></exits>
                    </Item>
                    <Item name="End"><ReturnTransformFromBlackScreen><target variable="thing" /></ReturnTransformFromBlackScreen><HideTutorialBlackScreen /></Item>
                  </_states>
                </Graph>
                """);
            return SourceFolder.Index(folder);

            void Write(string path, string text) => SafeFile.WriteAllBytes(Path.Combine(folder, path), System.Text.Encoding.UTF8.GetBytes(text));
        }
    }

    public sealed class BerriesInstaller : SerializedAssetInstaller
    {
        [Authored] private AssetReference<BerriesResources> _resources = new();

        public override void InstallBindings()
        {
            Container.BindAsset(_resources);
            Container.BindTokenEvents();
            Container.BindAll<Berries>();
            Container.BindLiveOpsAction<BerriesAction>("berries");
        }
    }

    public sealed class BerriesResources : LineEventResources;

    public sealed class Berries(ITokens tokens, RewardsConstructor rewardsConstructor) : LineEvent<LineEventState>(tokens, rewardsConstructor, "berries");

    public sealed class BerriesAction(
        LiveOpsActionLaunchData launchData, LiveOpsActionServices services, TokenEventServices eventServices, BerriesResources resources, Berries berries)
        : LineEventAction<Berries>(launchData, services, eventServices, resources, berries)
    {
        public override string AnalyticsShortName => "be";
    }

    /// <summary>Looks the same on all stages.</summary>
    public sealed class Basket : LineStagePictures;
}
