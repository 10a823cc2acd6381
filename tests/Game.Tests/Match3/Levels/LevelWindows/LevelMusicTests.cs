/*
 * Compares the music of the home screen and of levels by the key under which the sound module
 * holds it. Each test walks between the two places and calls MusicAfterFades at every stop. The
 * comparison relies on a piece having the same key whenever it is played again, as the first test
 * expects of a level entered twice.
 */
using Orvat.Framework.Sound.Impl;
using Orvat.HollinOfUsko.LevelWindows.Impl;

namespace Game.Tests.LevelWindows;

public sealed class LevelMusicTests : GameTest
{
    private const int FramesOfAFade = 120;

    [Fact]
    public void HomeAndEachLevelHaveTheirMusicHoweverSoonTheyFollow()
    {
        PlayLevel();
        WaitForLevel();
        var ofLevel = MusicAfterFades();
        LoseLevel();
        Press<UskoLevelExitWindow>("Close");
        WaitForHome();
        var ofHome = MusicAfterFades();
        PlayLevel();
        WaitForLevel();
        Assert.Equal(ofLevel, MusicAfterFades());
        Assert.NotEqual(ofLevel, ofHome);
    }

    [Fact]
    public void EachPartOfTheStoryHasItsOwn()
    {
        PlayLevel();
        WaitForLevel();
        var ofTheFirst = MusicAfterFades();
        LoseLevel();
        Press<UskoLevelExitWindow>("Close");
        WaitForHome();
        StartAfterLevels(12);
        PlayLevel();
        WaitForLevel();
        Assert.NotEqual(ofTheFirst, MusicAfterFades());
    }

    [Fact]
    public void WhoLooksAtALevelAndStaysAtHomeKeepsTheMusic()
    {
        WaitForHome();
        var music = MusicAfterFades();
        // The volume is compared as well, since the same piece could go on playing but stay
        // quieter after the dialog.
        Services.Resolve<SoundModule>().GetVolume(music, out var before, out _);
        OpenNextLevel();
        Press<LevelDialogController>("Close");
        WaitForHome();
        Assert.Equal(music, MusicAfterFades());
        Services.Resolve<SoundModule>().GetVolume(music, out var after, out _);
        Assert.Equal(before, after);
    }

    private Guid MusicAfterFades()
    {
        // While one piece fades into another both may be held, and Assert.Single would fail; so
        // the fade has to be over first.
        Host.Step(FramesOfAFade);
        return Assert.Single(Services.Resolve<SoundModule>().MusicData.Keys);
    }
}
