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
        var container = new Container();
        container.Bind<ISound>().To<SoundModuleMock>();
        OrvatFramework.Container = container;

        Create().GoToEnd();
        Create().Play(0);
        Run(0.375f);
        Assert.Empty(Log.Lines);
        Run(0.25f);
        Assert.StartsWith("Sound playback [", Assert.Single(Log.Lines));

        ITweenSequence Create() => sequence?.CreateTweenSequence(NewTarget()) ?? steps!.CreateTweenSequence(NewTarget());
    }
}
