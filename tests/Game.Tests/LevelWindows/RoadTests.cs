using Engine.UI;
using Orvat.DeveVudodad.City;
using Orvat.DeveVudodad.LevelsChart;
using Orvat.DeveVudodad.Match3;
using Orvat.DeveVudodad.Match3.Impl;
using Orvat.HollinOfUsko.LevelWindows.Impl;

namespace Game.Tests.LevelWindows;

public sealed class RoadTests : GameTest
{
    private static int Stage => Services.Resolve<ILevelsChart>().MainGameStage.CurrentValue;

    [Fact]
    public void AWonLevelLeadsToTheNextOneAndStaysWonAfterARestart()
    {
        Press<LevelDialogController>("Play");
        WinLevel();
        WaitFor<UskoWellDoneDialog>().OnPointerClick(new PointerEvent(0));
        Press<LevelDialogController>("Play");
        WaitForLevel();
        Assert.Equal(2, Stage);

        StartGame();
        WaitFor<LevelDialogController>();
        Assert.Equal(2, Stage);
    }

    [Fact]
    public void ALostLevelCanBePlayedAgainOrLeft()
    {
        Press<LevelDialogController>("Play");
        LoseLevel();
        Press<UskoLevelExitWindow>("Replay");
        LoseLevel();
        Press<UskoLevelExitWindow>("Close");
        WaitFor<LevelDialogController>();
        Assert.True(Services.Resolve<ICitySceneController>().IsCitySceneOpened());
        Assert.Equal(1, Stage);
    }
}
