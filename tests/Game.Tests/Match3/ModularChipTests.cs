using Engine.Animation;
using Game.Tests.Match3Engine;
using Orvat.DeveVudodad.Match3.Impl;
using Orvat.DeveVudodad.Match3.Impl.Core;
using Orvat.DeveVudodad.Match3.Impl.Core.Items;
using Orvat.HollinOfUsko.Match3.Impl;
using Slot = Orvat.DeveVudodad.Match3.Impl.Core.Slot;

namespace Game.Tests.Match3;

public sealed class ModularChipTests : IDisposable
{
    private static readonly List<string> Told = [];

    private readonly EngineServices _services = new(
        """_slotSize="1" """,
        ("slot", "<Object><Slot/></Object>"),
        ("jumper", """
            <SkeletonData>
              <animations>
                <SkeletalAnimation name="create" length="0.5"/><SkeletalAnimation name="idle" length="1"/><SkeletalAnimation name="hit" length="1"/>
              </animations>
            </SkeletonData>
            """),
        ("frog", """
            <Object>
              <Match3Chip _pooling="enable"/><Diary/><SkeletonRenderer data="jumper"/>
              <SlotContentSkeletalView>
                <_animationContainer animation="#frog" onCreateAnimation="create" onIdleAnimation="idle" onHitAnimation="hit"/>
              </SlotContentSkeletalView>
            </Object>
            """));

    public ModularChipTests() => Told.Clear();

    [Fact]
    public void MechanicsHearOfEveryLifeOfTheirChip()
    {
        var slot = _services.Content.Emit<Slot>("slot")!;
        var chip = _services.Content.Emit<Match3Chip>("frog")!;
        chip.Setup(slot);
        var layers = new LevelParameter(LevelItemAttributes.LAYER) { Int = 3 };
        chip.OnSetupByContentInfo(slot, new SlotContentData("frog", SlotContentData.Type.Chip, [layers]));
        Assert.Equal(3, chip.GetSlotContentData(slot)[LevelItemAttributes.LAYER].Int);
        chip.Kill();

        Assert.Same(chip, _services.Content.Emit<Match3Chip>("frog"));
        chip.Setup(slot);
        chip.OnSetup(slot);
        Assert.Equal(1, chip.Layer);
        chip.OnPress(slot);
        chip.Kill();
        Assert.Equal(["set up by info", "killed", "set up", "pressed", "killed"], Told);
    }

    [Fact]
    public void AFigureIdlesAfterWhateverItPlays()
    {
        var slot = _services.Content.Emit<Slot>("slot")!;
        var chip = _services.Content.Emit<Match3Chip>("frog")!;
        chip.Setup(slot);
        chip.OnSetup(slot);
        var skeleton = chip.GetComponent<SkeletonRenderer>()!.Skeleton;
        Assert.True(chip.View.IsAnimationPlayed(AnimationType.OnCreateAnimation));
        skeleton.Advance(0.6f);
        Assert.True(chip.View.IsAnimationPlayed(AnimationType.OnIdleAnimation));

        var ended = 0;
        chip.View.OnViewHit(0.25f, () => ended++);
        skeleton.Advance(0.2f);
        Assert.Equal(0, ended);
        skeleton.Advance(0.1f);
        Assert.Equal(1, ended);
        Assert.True(chip.View.IsAnimationPlayed(AnimationType.OnIdleAnimation));
    }

    public void Dispose() => _services.Dispose();

    public sealed class Diary : BaseModularMechanicLogic
    {
        protected override void OnContentSetupFinished(Slot slot) => Told.Add("set up");

        protected override void OnContentSetupByContentInfoFinished(Slot slot, SlotContentData info) => Told.Add("set up by info");

        protected override void OnContentPressStarted() => Told.Add("pressed");

        protected override void OnContentKillingStarted() => Told.Add("killed");
    }
}
