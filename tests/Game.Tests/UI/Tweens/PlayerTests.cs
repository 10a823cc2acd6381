using Orvat.Framework.OrvatTween.Impl;

namespace Game.Tests.Tweens;

public class PlayerTests : TweenTest
{
    [Fact]
    public void APlayerStartsAnewEachTimeItsObjectIsSwitchedOn()
    {
        Read<TweenSequenceData>(
            """<TweenSequenceData><MoveX points="0, 1" time="1" ease="linear"/></TweenSequenceData>""",
            ("player.xml", """<Object><TweenPlayer _playOnActiveObject="true" _loop="true" _tweenSequenceData="read"/></Object>"""));
        var player = Assets.Load<SceneObject>("player")!.Create();
        Run(0.5f);
        player.SetActive(false);
        Run(0.25f);
        Assert.Equal(0.5f, player.Transform.Position.X);
        player.SetActive(true);
        Run(2.25f);
        Assert.Equal(0.25f, player.Transform.Position.X);

        player.RequireComponent<TweenPlayer>().Play();
        Assert.Equal(["Trying to start an already running tween!"], Log.Lines);
    }

    [Fact]
    public void ParticlesLastAsLongAsTheirStep()
    {
        var animation = Read("""<ParticleTweenData time="1 after 0.5" _particles="sparks"/>""", ("sparks.xml", "<Object><Particles/></Object>"));
        new SceneObject("Pool").AddComponent<Orvat.Framework.OrvatTween.Impl.Particles.ParticleTweenPool>();
        var target = NewTarget().SceneObject;

        animation.CreateTweenSequence(target.Transform).Play(0);
        Run(0.375f);
        Assert.Empty(target.Children);
        Run(0.5f);
        var shown = Assert.Single(target.Children);
        Run(1);
        Assert.Empty(target.Children);
        Assert.False(shown.IsActive);

        animation.CreateTweenSequence(target.Transform).GoToEnd();
        Assert.Empty(target.Children);
        var stopped = animation.CreateTweenSequence(target.Transform).Play(0);
        Run(0.75f);
        Assert.Same(shown, Assert.Single(target.Children));
        stopped.Stop();
        Assert.Empty(target.Children);
    }
}
