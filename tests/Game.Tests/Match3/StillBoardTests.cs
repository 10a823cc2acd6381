/*
 * Loads the scene that shows a level as a still picture and gives its board ten seconds to report
 * that it is complete. Then no error may have been logged, and each slot that isn't imaginary
 * needs a chip or block at scale one.
 */
using Engine.Injection;
using Orvat.DeveVudodad.Match3.Impl;
using Orvat.DeveVudodad.Match3.Impl.Core.Items;
using Orvat.DeveVudodad.Match3.Impl.Core.Items.Chips;
using Workbench;
using Workbench.Levels;

namespace Game.Tests.Match3;

public sealed class StillBoardTests : HostTest
{
    [Fact]
    public void APictureOfALevelHasAllItsPiecesInFullSize()
    {
        WorkbenchComponents.Use();
        LevelStarter.FirstLevel = "suns_80";
        Host.Load("still");
        Host.StepUntil(() => Scenes.Active.Find<StillBoard>()!.IsComplete, 10);
        // One such piece is enough; whatever else lies in the slot may have another scale.
        Assert.All(SceneContext.Latest!.Container.Resolve<Slots>().All.Where(slot => !slot.IsImaginary), slot =>
            Assert.Contains(slot.GetContent(), piece => piece is BaseChip or BaseBlock && piece.Transform.LocalScale == Vector3.One));
        Assert.DoesNotContain(Host.LogLines, line => line.StartsWith("Error"));
    }
}
