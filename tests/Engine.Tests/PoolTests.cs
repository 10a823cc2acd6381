namespace Engine.Tests;

public class PoolTests
{
    [Fact]
    public void PreloadedInstancesSleepUntilSpawnedAndKeepTheirFieldsBetweenLives()
    {
        using var content = new TestContent(("chip.xml", """<Object position="1 2 -3"><Pooled/></Object>"""));
        var template = Assets.Load<SceneObject>("chip")!;
        var pool = new ObjectPool("chips", new SceneObject("Chips"));
        Pooled.Enabled = 0;

        var chips = pool.Add(template, preloadAmount: 2);
        Assert.Equal((2, 0), (chips.Count, Pooled.Enabled));

        var chip = pool.Spawn(template);
        Assert.Equal(("chip", true, 1, new Vector3(1, 2, -3)), (chip.Name, chip.IsActive, Pooled.Enabled, chip.Transform.Position));
        chip.GetComponent<Pooled>()!.Lives++;
        chip.Transform.LocalRotation = new Vector3(0, 0, 90);

        Assert.True(pool.TakeBack(chip));
        Assert.False(pool.TakeBack(chip));
        Assert.Equal((true, false), (chip.Exists(), chip.IsActive));

        var board = new SceneObject("Board");
        var again = pool.Spawn(template, board, new Vector3(5, 6, 0));
        Assert.Same(chip, again);
        Assert.Equal(
            (1, board, new Vector3(5, 6, 0), Vector3.Zero), (again.GetComponent<Pooled>()!.Lives, again.Parent, again.Transform.Position, again.Transform.LocalRotation));

        // More than were made ahead are made on demand; one that was destroyed or forgotten does not come back.
        var second = pool.Spawn(template);
        var third = pool.Spawn(template);
        Assert.Equal(3, chips.Count);
        pool.Forget(second);
        Assert.False(pool.TakeBack(second));
        pool.TakeBack(third);
        third.DestroyNow();
        Assert.True(pool.Spawn(template).Exists());

        pool.Destroy();
        Assert.Equal((false, true), (again.Exists(), second.Exists()));
        Assert.Null(ObjectPool.Find("chips"));
    }

    public sealed class Pooled : Component
    {
        public static new int Enabled { get; set; }

        public int Lives { get; set; }

        protected override void OnEnable() => Enabled++;
    }
}
