using Engine.UI;
using Orvat.DeveVudodad.Match3.Impl.Core;
using Orvat.HollinOfUsko.Match3.Impl;

namespace Game.Tests.Match3;

public sealed class FieldEffectTests : LevelTest
{
    [Fact]
    public void ANumberRisesFromTheFieldAndIsGone()
    {
        Start("lawn");
        var player = Services.Resolve<ScoreEffectPlayer>();
        player.ShowScore(Slots[3, 3]!.Transform.Position, 0, ItemColor.Unknown, 1);
        Assert.Empty(ILiveContent.GetAll<ScoreEffect>());

        player.ShowScore(Slots[3, 3]!.Transform.Position, 250, ItemColor.Red, 1);
        var effect = Assert.Single(ILiveContent.GetAll<ScoreEffect>());
        Assert.Equal("250", effect.SceneObject.GetComponentInChildren<Text>()!.Value);
        Host.Step(70);
        Assert.Empty(ILiveContent.GetAll<ScoreEffect>());
    }

    [Fact]
    public void ASlotShowsOneHitAtATime()
    {
        Start("lawn");
        var player = Services.Resolve<SlotHitEffectPlayer>();
        player.PlaySlotHitEffect(Slots[3, 3]!);
        player.PlaySlotHitEffect(Slots[3, 3]!);
        player.PlaySlotHitEffect(Slots[4, 3]!);
        Assert.Equal(2, ILiveContent.Count<ParticleEffect>());
        Host.Step(60);
        Assert.Equal(0, ILiveContent.Count<ParticleEffect>());
        player.PlaySlotHitEffect(Slots[3, 3]!);
        Assert.Equal(1, ILiveContent.Count<ParticleEffect>());
    }

    /// <summary>However fast one goes off after the other.</summary>
    [Fact]
    public void BlastsFlashThreeTimesASecondAtMost()
    {
        Start("lawn");
        var content = Services.Resolve<Content>();
        var blast = Assets.Load<SceneObject>("match3/effects/blast")!.GetComponent<ParticleEffect>()!;
        var flashes = 0;
        for (var i = 0; i < 20; i++)
        {
            var effect = content.Emit(blast);
            effect.Play();
            flashes += effect.SceneObject.Find("Flash")!.GetComponent<Particles>()!.IsPlaying ? 1 : 0;
            Host.Step(3);
        }
        Assert.Equal(3, flashes);
    }

    [Fact]
    public void AShakenFieldComesBackToItsPlace()
    {
        Start("lawn");
        Host.Step(60);
        var camera = GameCamera.main!.Transform;
        var place = camera.Position;
        var shake = camera.GetComponent<GameCameraFieldShake>()!;
        shake.PlayShake();
        Host.Step(14);
        Assert.NotEqual(place, camera.Position);
        shake.PlayShake();
        Host.Step(60);
        Assert.Equal(place, camera.Position);
    }
}
