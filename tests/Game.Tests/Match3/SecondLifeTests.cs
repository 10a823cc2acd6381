using Orvat.DeveVudodad.Match3.Impl;
using Orvat.DeveVudodad.Match3.Impl.Core;
using Workbench.Levels;

namespace Game.Tests.Match3;

/// <summary>What plays on the field comes out of pools again and again, and must not bring anything along.</summary>
public sealed class SecondLifeTests : LevelTest
{
    /// <summary>Sparks that grow a little with each use end up as light all over the window.</summary>
    [Fact]
    public void NothingGrowsFromLifeToLife()
    {
        Start("jumble");
        for (var moves = 0; moves < 14; moves++)
        {
            var move = RandomPlayer.ChooseMove();
            Play(move.From, move.To);
        }

        var content = Services.Resolve<Content>();
        var pools = ObjectPool.Find(Services.Resolve<IMatch3ResourcesProvider>().PoolName)!.Templates;
        var instances = content.GetTemplateList<IEffect>().Where(template => pools.ContainsKey(template.SceneObject.Name))
            .SelectMany(template => Enumerable.Range(0, pools[template.SceneObject.Name].Count).Select(_ => content.Emit(template))).ToArray();
        Assert.NotEmpty(instances.OfType<CollectionEffect>());
        Assert.All(instances, instance => AssertNotLarger(instance.SceneObject, instance.Original!));
    }

    private static void AssertNotLarger(SceneObject part, SceneObject original)
    {
        var size = Vector3.Abs(part.Transform.LocalScale);
        Assert.True(size == Vector3.Min(size, Vector3.Max(Vector3.One, original.Transform.LocalScale)), $"{part} has grown to {size}");
        foreach (var (child, originalChild) in part.Children.Zip(original.Children))
            AssertNotLarger(child, originalChild);
    }
}
