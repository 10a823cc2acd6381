using Orvat.Framework.Sound.Impl;
using Orvat.HollinOfUsko.LevelWindows.Impl;

namespace Game.Tests.LevelWindows;

public sealed class LevelMusicTests : GameTest
{
    private const int FramesOfAFade = 120;

    [Fact]
    public void HomeAndEachLevelHaveTheirMusicHoweverSoonTheyFollow()
    {
        Press<LevelDialogController>("Play");
        WaitForLevel();
        var ofLevel = MusicAfterFades();
        LoseLevel();
        Press<UskoLevelExitWindow>("Close");
        WaitFor<LevelDialogController>();
        var ofHome = MusicAfterFades();
        Press<LevelDialogController>("Play");
        WaitForLevel();
        Assert.Equal(ofLevel, MusicAfterFades());
        Assert.NotEqual(ofLevel, ofHome);
    }

    private Guid MusicAfterFades()
    {
        Host.Step(FramesOfAFade);
        return Assert.Single(Services.Resolve<SoundModule>().MusicData.Keys);
    }
}
