/*
 * Checks that the level's backdrop, surroundings and music come from the template of the place the
 * player has reached, meadow at the start and harbour after six wins.
 */
using Engine.UI;
using Orvat.Framework.Sound.Impl;
using Orvat.HollinOfUsko.LevelWindows.Impl;

namespace Game.Tests.LevelWindows;

public sealed class PlaceTests : GameTest
{
    [Theory]
    [InlineData(0, "meadow")]
    [InlineData(6, "harbour")]
    public void LevelsArePlayedWhereThoseLiveWhoAskForThem(int wonLevels, string place)
    {
        WaitForHome();
        StartAfterLevels(wonLevels);
        WaitForHome();
        PlayLevel();
        WaitForLevel();

        var template = Assets.Load<SceneObject>($"match3/places/{place}")!;
        var garden = Scenes.Active.Find<UskoBackgroundReplacement>()!.SceneObject;
        Assert.Same(template.RequireComponent<Image>().Sprite, garden.Find("View")!.RequireComponent<Image>().Sprite);
        // Compares the prefabs that the parts were made from, in order, so a missing, extra or
        // rearranged part fails.
        Assert.Equal(template.Children, garden.Find("Surroundings")!.Children.Select(part => part.Original));
        Assert.Contains(template.RequireComponent<PlaceSounds>().Music, Services.Resolve<SoundModule>().MusicData.Values);
    }
}
