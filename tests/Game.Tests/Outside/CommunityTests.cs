using NSubstitute;
using Orvat.DeveVudodad.Match3;
using Orvat.DeveVudodad.StoryPoints;
using Orvat.DeveVudodad.Tokens;
using Orvat.Framework;
using Orvat.Framework.Assets;
using Orvat.Framework.Build;
using Orvat.Framework.Gui;
using Orvat.HollinOfUsko.Community;
using Orvat.HollinOfUsko.Community.Impl;
using Orvat.HollinOfUsko.LevelWindows.Impl;
using Orvat.HollinOfUsko.RemoteConfigs;
using Orvat.HollinOfUsko.Saves;
using Orvat.HollinOfUsko.UserReview;
using Orvat.HollinOfUsko.UserReview.Impl;

namespace Game.Tests.Outside;

public class CommunityTests : GameTest
{
    private const string TwoPages = """
        <CommunitySettings _firstPriorityCooldown="2" _lowPriorityCooldown="3">
          <_channels>
            <Item _id="Facebook" _link="https://usko.example/board" _name="community_board" _viewReference="community/window" _upperLimitOfCrystals="900" _promoDialogsCount="2"><_reward _id="Crystal" _amount="20" /></Item>
            <Item _id="Instagram" _link="https://usko.example/pictures" _name="community_pictures" _viewReference="community/window" _upperLimitOfCrystals="900" _promoDialogsCount="2"><_reward _id="Crystal" _amount="20" /></Item>
          </_channels>
        </CommunitySettings>
        """;

    private readonly CommunitySettings _settings;
    private readonly CommunityModule _pages;

    public CommunityTests()
    {
        WaitForHome();
        _settings = Host.Read<CommunitySettings>("pages", TwoPages);
        _pages = new CommunityModule(_settings, Services.Resolve<ISaveStateProvider>(), Services.Resolve<ITokens>());
    }

    [Fact]
    public void WithoutAnAddressThereIsNoPageAndNoQuestion()
    {
        Assert.Empty(Services.Resolve<ICommunityModule>().CommunityPromoChannels);
        Show("settings/window");
        Assert.True(Scenes.Active.Find<PromoSettingsButton>() is null or { SceneObject.IsActive: false });
    }

    /// <summary>One letter a won level: who is invited before it, if anybody.</summary>
    [Fact]
    public void InvitationsTakeTurnsAndEnd()
    {
        var match3 = Substitute.For<IMatch3Module>();
        using var cooldowns = new CommunityPromoCooldownSystem(_settings, Services.Resolve<ISaveStateProvider>(), _pages, match3);
        cooldowns.Initialize();
        var invitations = "";
        for (var level = 0; level < 16; level++)
        {
            var due = cooldowns.FindDue();
            invitations += due is null ? '-' : due.Id == 0 ? 'F' : 'I';
            if (due is not null)
                cooldowns.ProcessForceImpression(due);
            match3.OnAllTargetsIsReached += Raise.Event<Action<ILevelSession>>(Substitute.For<ILevelSession>());
        }
        Assert.Equal("F-F--I-I--------", invitations);
    }

    [Fact]
    public void FollowingAPageIsPaidOnce()
    {
        var opened = new List<Uri>();
        Device.AddressOpener = uri =>
        {
            opened.Add(uri);
            return true;
        };
        var crystals = Services.Resolve<ITokens>().GetTokenById((int)TokenId.Crystal)!.Amount;
        var before = crystals.CurrentValue;
        Show("community/window", _pages.CommunityPromoChannels[0]);

        Press<PromoWindow>("Follow");
        Host.StepUntil(() => !IsOpen<PromoWindow>());

        Assert.Equal(before + 20, crystals.CurrentValue);
        Assert.Equal(["https://usko.example/board"], opened.Select(uri => uri.AbsoluteUri));
        Assert.Null(_pages.CommunityPromoChannels[0].Subscribe());
    }

    [Fact]
    public void ThePlayerIsAskedOnceWhetherTheyLikeIt()
    {
        var story = Substitute.For<IStoryPointEvents>();
        var build = Substitute.For<IBuildDescriptionProvider>();
        build.StorePage.Returns("https://store.example/hollin");
        using var module = new UserReviewModule(
            Services.Resolve<UserReviewResourcesProvider>(), new UserReviewConfig(), build, Services.Resolve<ISaveStateProvider>(), story, Services.Resolve<IViewStack>(),
            Substitute.For<IStoreReview>(), Services);
        Device.Reachability = NetworkReachability.Local;
        module.Initialize();

        ComeHome();
        Services.Resolve<IMatch3Module>().MainLevelProgress = 21;
        story.DidNotReceiveWithAnyArgs().AddStoryPointEvent(default!, default);
        ComeHome();
        story.ReceivedWithAnyArgs(1).AddStoryPointEvent(default!, default);
        Services.Resolve<ISaveStateProvider>().GetSave().UserReview.SetScenarioCompleted(0, true);
        ComeHome();
        story.ReceivedWithAnyArgs(1).AddStoryPointEvent(default!, default);

        void ComeHome() => story.OnStartInitStoryPointEventsController += Raise.Event<Action>();
    }

    [Fact]
    public void WhoIsOnTheWayToALevelIsNotAsked()
    {
        var story = Services.Resolve<IStoryPointEvents>();
        story.AddStoryPointEvent(new ShowRateUsStoryPointEvent(0, delay: 0.6f), false);
        story.RunStoryPointEventsForcefully(false);
        PlayButton!.Click();
        Host.StepUntil(() => !story.IsStoryPointEventsRunning, 5);
        Host.Step(60);
        Assert.True(IsOpen<LevelDialogController>());
        Assert.False(Services.Resolve<IUserReviewModule>().IsReviewScenarioCompleted(0));
    }

    private static void Show(string window, params object[] data) =>
        Services.Resolve<IViewStack>().ShowModalView(new ViewData(TemplateReference.Parse(window), new DataProvider(data))).Forget();
}
