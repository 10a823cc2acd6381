using Engine.UI;
using Orvat.DeveVudodad.UserAvatars.Impl;
using Orvat.HollinOfUsko.LevelWindows.Impl;

namespace Game.Tests;

public sealed class KeysTests : GameTest
{
    [Fact]
    public void EnterPressesTheMainButtonOfAWindowButNotByAccident()
    {
        OpenNextLevel();
        for (var press = 0; press < 20; press++)
        {
            Host.Input.Press(Key.Enter);
            Host.Step(4);
        }
        Assert.True(IsOpen<LevelDialogController>());
        Host.Step(60);
        Host.Input.Press(Key.Enter);
        WaitForLevel();
    }

    [Fact]
    public void WhoeverKeepsPressingEnterMeansIt()
    {
        var window = OpenNextLevel();
        for (var press = 0; press < 20 && window.Exists(); press++)
        {
            Host.Input.Press(Key.Enter);
            Host.Step(12);
        }
        WaitForLevel();
    }

    [Theory]
    [InlineData(Key.Space)]
    [InlineData(Key.Escape)]
    public void KeysLeadOnWhereATapAnywhereDoes(Key key)
    {
        PlayLevel();
        WinLevel();
        WaitFor<UskoWellDoneDialog>();
        Host.Step(60);
        Host.Input.Press(key);
        Host.StepUntil(() => !IsOpen<UskoWellDoneDialog>(), 3);
    }

    [Fact]
    public void ArrowKeysBeginBesideTheFieldThatWouldKeepThem()
    {
        WaitForHome();
        Services.Resolve<UserProfileModule>().ShowUserProfileWindow("map").Forget();
        WaitFor<UserProfileWindow>();
        Host.Input.Press(Key.Down);
        Host.Step(4);
        Assert.Equal("Levels", EventSystem.Current!.Selected!.Name);
    }

    [Fact]
    public void ALessonLetsGoOfWhoeverPressesAKey()
    {
        WaitForHome();
        StartAfterLevels(3);
        Host.StepUntil(() => IsTeaching, 60);
        // Nobody can end it before its words stand there.
        Host.Step(90);
        Host.Input.Press(Key.Escape);
        Host.Step(30);
        Assert.False(IsTeaching);
    }
}
