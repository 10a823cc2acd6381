using Engine.Injection;
using Engine.UI;
using Orvat.DeveVudodad.LiveOps;
using Orvat.DeveVudodad.LiveOps.Impl;
using Orvat.DeveVudodad.Purchases.Impl;
using Orvat.DeveVudodad.Tokens;
using Orvat.DeveVudodad.Tournaments.Impl;
using Orvat.DeveVudodad.UserAvatars.Impl;
using Orvat.Framework.Gui;
using Orvat.HollinOfUsko.LevelWindows.Impl;

namespace Game.Tests.Tournaments;

/// <summary>The cup as a player meets it, with the game's own server.</summary>
public sealed class CupTests : GameTest
{
    private static UskanCupAction? Cup => Services.Resolve<LiveOpsActionsLauncher>().GetLaunchedLiveOpsAction<UskanCupAction>();

    private static int Coins => Services.Resolve<ITokens>().GetTokenById((int)TokenId.Coin)!.Amount.CurrentValue;

    [Fact]
    public void TheFirstLevelLetsThePlayerInAndTheLastBoardPaysOnce()
    {
        Begin();
        var told = HearOfWindows();
        Host.Input.Tap(PlaceOf(Scenes.Active.Find<TournamentHudElement>()!.SceneObject.Find("Body/Button/Icon")!));
        Press<TournamentActionWindow>("Close");
        WaitForHome();
        Assert.Equal([("qualification", "close")], told.Select(window => (window.DlgType, window.Exit)));
        PlayLevel();
        WinLevel();
        var praise = WaitFor<UskoWellDoneDialog>();
        var points = Cup!.CurrentUserScore;
        Assert.InRange(points, 10, 20);
        // A notice is read there, and doubles what the level brought.
        Services.Resolve<ILevelRewardDoublingService>().MarkLevelRewardDoubled();
        Services.Resolve<ILevelRewardDoublingService>().ApplyLevelRewardDoublingBonus();
        Assert.Equal(points *= 2, Cup.CurrentUserScore);
        praise.OnPointerClick(new PointerEvent(0));
        WaitForHome();
        Host.StepUntil(() => Cup!.LastTrainedUsersData.Count == 30);
        KillAndStartGame();
        WaitForHome();
        Assert.True(Cup!.IsQualificationCompleted);
        Assert.Equal(points, Cup.CurrentUserScore);

        // Far ahead of all others.
        Cup.AddPoints(5000);
        Host.StepUntil(() => Cup.CurrentTournamentUserRank == "1");
        CloseAndStartGame();
        Host.Clock.Advance(TimeSpan.FromDays(2));
        WaitFor<TournamentActionWindow>();
        var coins = Coins;
        told = HearOfWindows();
        Press<TournamentActionWindow>("Play");
        Press<InAppPurchaseConfirmWindow>("Great");
        Assert.Equal(coins + 270, Coins);
        Assert.Equal([("complete", "complete", "{'dt_new': 1, 'cl': 0}", 30)], told.Select(window => (window.DlgType, window.Exit, window.Place, window.Members)));
        KillAndStartGame();
        Host.StepUntil(() => Services.TryResolve<LiveOpsActionsLauncher>(out _));
        Assert.Null(Cup);
        Host.Step(300);
        Assert.Equal(coins + 270, Coins);
    }

    [Fact]
    public void WhoLooksAtTheBoardWhenTimeIsUpIsLedToTheirPrize()
    {
        Begin();
        Cup!.CompleteQualification();
        Cup.AddPoints(5000);
        Host.StepUntil(() => Cup.CurrentTournamentUserRank == "1");
        Cup.ShowWindowAsync(new(""), false, false, LayersId.Main).Forget();
        Assert.False(WaitFor<TournamentActionWindow>().IsComplete);
        var coins = Coins;
        Host.Clock.Advance(TimeSpan.FromDays(2));
        Host.StepUntil(() => IsOpen<TournamentActionWindow>() && WaitFor<TournamentActionWindow>().IsComplete);
        Press<TournamentActionWindow>("Play");
        Press<InAppPurchaseConfirmWindow>("Great");
        WaitForHome();
        Assert.Equal((coins + 270, null), (Coins, Cup));
    }

    /// <summary>The server forgets a group in time. Then nobody waits for the end of its race, and who came early enough gets another group.</summary>
    [Fact]
    public void ARaceThatTheServerHasForgottenKeepsNobodyFromTheNext()
    {
        WaitForHome();
        var old = Launch(Device.UtcNow.AddDays(-70));
        Host.StepUntil(() => old.IsFinished);
        Launch(Device.UtcNow);
        Host.StepUntil(() =>
        {
            Cup!.UpdateCurrentTournamentData();
            return Cup.LastTrainedUsersData.Count == 30;
        });

        static BaseLiveOpsAction Launch(DateTime start) => Services.Resolve<LiveOpsActionsLauncher>().LaunchAction(new()
        {
            ActionData = Services.Resolve<LiveOpsConfig>().LiveOpsActionsData.Single(action => action.ActionId == UskanCupAction.ACTION_TYPE_STRING),
            ActionStateJson = """{"TournamentId": "forgotten", "IsQualificationCompleted": true}""",
            StartDateTicks = start.Ticks,
            WasStartedInPast = true,
        })!;
    }

    /// <summary>Whoever comes back after a pause finds what runs today. What they had won is theirs, also when the server has forgotten the group, and they are told.</summary>
    [Theory]
    [InlineData(10)]
    [InlineData(73)]
    public void WhatIsLongOverPaysAndMakesRoom(int days)
    {
        Begin();
        Cup!.CompleteQualification();
        Cup.AddPoints(5000);
        Host.StepUntil(() => Cup.CurrentTournamentUserRank == "1");
        var old = Cup.Guid;
        var paid = 0;
        CloseAndStartGame();
        Host.StepUntil(() => Services.TryResolve<ITokens>(out _));
        Services.Resolve<ITokens>().OnTokenAmountChanged += (token, amount, from) => paid += token == (int)TokenId.Coin && from == "daily_tournament_complete" ? amount : 0;
        Host.Clock.Advance(TimeSpan.FromDays(days));
        Host.StepUntil(() => Services.TryResolve<LiveOpsActionsLauncher>(out _) && Cup is not null && Cup.Guid != old);
        Assert.Equal(270, paid);
        Assert.Contains(Services.Resolve<LeftRewards>().Untold, reward => reward is { TokenId: (int)TokenId.Coin, Amount: 270 });
    }

    /// <summary>Others had their turn in those visits.</summary>
    [Fact]
    public void ARaceThatWasNeverAnnouncedPaysWhoWasLetIn()
    {
        WaitForHome();
        var launcher = Services.Resolve<LiveOpsActionsLauncher>();
        launcher.IsActionsForceShowBlocked = true;
        launcher.LaunchAction(new()
        {
            ActionData = Services.Resolve<LiveOpsConfig>().LiveOpsActionsData.Single(action => action.ActionId == UskanCupAction.ACTION_TYPE_STRING),
            ActionBaseStateJson = "{}", ActionStateJson = """{"IsFirst": true, "IsQualificationCompleted": true}""", StartDateTicks = Device.UtcNow.Ticks, WasStartedInPast = true,
        });
        Cup!.AddPoints(100);
        Host.StepUntil(() => Cup.CurrentTournamentUserRank == "1");
        Assert.True(Cup.NeedShowNewActionWindow);
        CloseAndStartGame();
        Host.Clock.Advance(TimeSpan.FromDays(10));
        Host.StepUntil(() => Services.TryResolve<LeftRewards>(out var left) && left.Untold.Any(reward => reward is { TokenId: (int)TokenId.Coin, Amount: 270 }), 30);
    }

    [Fact]
    public void ThePlayersRowStaysInSightUntilTheListReachesIt()
    {
        Begin();
        Cup!.CompleteQualification();
        Cup.AddPoints(0);
        Host.StepUntil(() => Cup.LastTrainedUsersData.Count == 30);
        Host.Step(10);
        // By the evening the others have points.
        Host.Clock.Advance(TimeSpan.FromHours(4));
        Cup.UpdateCurrentTournamentData();
        Host.StepUntil(() => Cup.CurrentTournamentUserRank.Length == 2);
        Cup.ShowWindowAsync(new(""), false, false, LayersId.Windows).Forget();
        var window = WaitFor<TournamentActionWindow>();
        Host.Step(60);
        var own = window.SceneObject.Find("Content/Places/Own")!;
        Assert.True(own.Find("Content")!.IsActive);
        Assert.InRange(window.SceneObject.Find("Content/Places/Column")!.Children.Count, 4, 8);

        Host.Input.Tap(PlaceOf(own.Find("Content")!));
        Host.StepUntil(() => !own.Find("Content")!.IsActive);

        // There the player's face leads to their profile.
        var face = window.SceneObject.Find("Content/Places/Column")!.GetComponentsInChildren<LeaderboardPlayerVisuals>().Single(look => look.SceneObject is { Name: "Own", IsActive: true });
        Host.Input.Tap(PlaceOf(face.SceneObject.Find("Avatar")!));
        WaitFor<UserProfileWindow>();
    }

    private static List<OnDlgTournamentSignal> HearOfWindows()
    {
        var told = new List<OnDlgTournamentSignal>();
        Services.Resolve<SignalBus>().Subscribe<OnDlgTournamentSignal>(told.Add);
        return told;
    }

    private void Begin()
    {
        WaitForHome();
        StartAfterLevels(19);
        WaitForHome();
        if (Cup is null)
        {
            var cup = Services.Resolve<LiveOpsConfig>().LiveOpsActionsData.Single(action => action.ActionId == UskanCupAction.ACTION_TYPE_STRING);
            Services.Resolve<LiveOpsActionsLauncher>().LaunchAction(new() { ActionData = cup, StartDateTicks = Device.UtcNow.Ticks });
        }
        WaitForHome();
        Host.Step(60);
    }
}
