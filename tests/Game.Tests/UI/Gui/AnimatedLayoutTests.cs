namespace Game.Tests.Gui;

public sealed class AnimatedLayoutTests : WindowTest
{
    private readonly SceneObject _row;

    public AnimatedLayoutTests()
    {
        _row = Create("row", """
            <Rect size="300 100">
              <AnimatedLayoutGroup controlsWidth="false" controlsHeight="false" _moveDelay="0.5" />
              <Rect name="A" size="100 100" /><Rect name="B" size="100 100" /><Rect name="C" size="100 100" />
            </Rect>
            """);
        Host.Step();
    }

    [Fact]
    public void TheFirstLayoutIsThereAtOnceAndLaterOnesGlide()
    {
        Assert.Equal([-100, 0, 100], Places("A", "B", "C"));
        _row.Find("A")!.SetActive(false);
        Host.Step(2);
        Assert.InRange(Places("B")[0], -10, 0);
        Host.Step(15);
        Assert.InRange(Places("B")[0], -80, -20);
        Host.Step(30);
        Assert.Equal([-100, 0], Places("B", "C"));
    }

    [Fact]
    public void WhoComesBackTakesItsOldPlace()
    {
        var a = _row.Find("A")!;
        a.SetParent(null);
        Host.Step(60);
        a.SetParent(_row);
        Assert.Equal(2, a.SiblingIndex);
        Host.Step(60);
        Assert.Equal([-100, 0, 100], Places("A", "B", "C"));
    }

    private float[] Places(params string[] names) => [.. names.Select(name => _row.Find(name)!.Transform.LocalPosition.X)];
}
