using Game.Tests.Gui;
using Orvat.Framework.Gui.Impl;

namespace Game.Tests.Widgets;

public sealed class RewardTests : WindowTest
{
    [Fact]
    public void RewardsFlyToTheirTargetOneAfterAnother()
    {
        Read("Row", "<Rect><NumberRow /></Rect>");
        var giver = Create("rewards", """
            <Rect>
              <ContentFactory _prototype="Row" _isCached="true" />
              <RewardGiver _factory="#rewards" _showDelay="0.5" _delayBetweenShowingItems="0.2" _targetTransform="#Target" _tweenDelayedPlayersShow="tweens/flight/to-counter" />
              <Rect name="Target" position="300 400" />
            </Rect>
            """).RequireComponent<RewardGiver>();
        giver.InitializeReward(new[] { 1, 2, 3 });
        var items = giver.GetComponent<ContentFactory>()!.Items!.Select(item => item!.SceneObject).ToArray();
        var target = giver.SceneObject.Find("Target")!.Transform;
        var aim = target.Position;

        var call = giver.ShowRewardAsync(default).AsTask();
        Host.Step(50);
        target.Position = default;
        Assert.Equal([true, true, false], items.Select(item => item.Transform.Position != default));
        Host.StepUntil(() => items[0].IsDestroyed || Vector3.Distance(items[0].Transform.Position, aim) < 1);
        Host.Run(call);
        Host.StepUntil(() => items.All(item => item.IsDestroyed), atMostSeconds: 1);

        giver.InitializeReward(new[] { 4, 5 });
        Assert.Equal(2, giver.SceneObject.Children.Count(child => child.GetComponent<NumberRow>() is not null && child.IsActive));
    }
}
