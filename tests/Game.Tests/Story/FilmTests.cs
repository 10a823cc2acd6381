using Engine.Injection;
using Engine.UI;
using Orvat.HollinOfUsko.CutScenes.Impl;

namespace Game.Tests.Story;

public sealed class FilmTests : HostTest
{
    [Theory]
    [InlineData("dialogs/backgrounds/reel", true)]
    [InlineData("match3/levels/meadow_1_1", false)]
    public void IsSeenOnceAndMakesWay(string clip, bool isSeen)
    {
        var screen = Container.Root.Create(Host.Read<SceneObject>("film", $"""
            <Rect><Canvas /><Rect name="Film"><Image /><PlaybackStreamingAssetsVideo _videoClip="{clip}" _rawImage="#Film" /></Rect></Rect>
            """)).Find("Film")!.RequireComponent<Image>();
        var pictures = 0;
        for (var waited = 0; waited < 3000 && (pictures > 0 ? screen.Enabled : isSeen || waited < 60); waited++)
        {
            // The next picture is read beside the frames.
            Thread.Sleep(1);
            Host.Step();
            pictures += screen.Enabled ? 1 : 0;
        }
        Assert.False(screen.Enabled);
        Assert.Equal(isSeen, pictures > 300);
    }

    /// <summary>Whoever leaves early must not take the film from under the thread that reads it.</summary>
    [Fact]
    public void MayBeLeftAtAnyMoment()
    {
        for (var frames = 1; frames < 40; frames++)
        {
            var screen = Container.Root.Create(Host.Read<SceneObject>($"film{frames}", """
                <Rect><Canvas /><Image /><PlaybackStreamingAssetsVideo _videoClip="dialogs/backgrounds/reel" _rawImage="#this" /></Rect>
                """.Replace("#this", $"#film{frames}")));
            Host.Step(frames);
            screen.DestroyNow();
        }
        Host.Step(60);
    }
}
