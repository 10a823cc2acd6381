using Engine.Injection;
using Orvat.DeveVudodad.Sound;
using Orvat.Framework;
using Orvat.Framework.OrvatTween;
using Orvat.Framework.OrvatTween.Impl;
using Orvat.Framework.Sound.Impl;

namespace Game.Tests.Tweens;

public class SoundStepTests : TweenTest
{
    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void ASoundComesAtItsTimeButNotWhenTheAnimationOnlyJumpsToItsEnd(bool isStepByStep)
    {
        const string step = "<Sound at=\"0.5\" _soundData=\"tap\"/>";
        var tap = ("tap.xml", "<SoundData _eventReference=\"tap\"/>");
        var sequence = isStepByStep ? null : Read(step, tap);
        var steps = isStepByStep ? Read<TweenSubSequenceData>($"<TweenSubSequenceData>{step}</TweenSubSequenceData>", tap) : null;
        OrvatFramework.Container = WithSound();

        Create().GoToEnd();
        Create().Play(0);
        Run(0.375f);
        Assert.Empty(Log.Lines);
        Run(0.25f);
        Assert.StartsWith("Sound playback [", Assert.Single(Log.Lines));

        ITweenSequence Create() => sequence?.CreateTweenSequence(NewTarget()) ?? steps!.CreateTweenSequence(NewTarget());
    }

    [Fact]
    public void ASoundBelongsToTheEntryBeforeItAndDelaysNone()
    {
        var animation = Read(
            """
            <LocalMoveX points="0, 1" time="0.5" ease="linear"/><LocalMoveX points="2" time="0.5" ease="linear"/>
            <Sound at="0.125" _soundData="tap"/><Sound at="100%" _soundData="tap"/>
            <LocalMoveX points="3" time="0.5" ease="linear"/>
            """,
            ("tap.xml", "<SoundData _eventReference=\"tap\"/>"));
        OrvatFramework.Container = WithSound();
        var target = NewTarget();
        animation.CreateTweenSequence(target).Play(0);
        Run(0.5f);
        Assert.Empty(Log.Lines);
        Run(0.25f);
        Assert.Single(Log.Lines);
        Run(0.5f);
        Assert.Equal((2, 2.5f), (Log.Lines.Count, target.LocalPosition.X));
    }

    private static Container WithSound()
    {
        var container = new Container();
        container.Bind<ISound>().To<SoundModuleMock>();
        return container;
    }
}
