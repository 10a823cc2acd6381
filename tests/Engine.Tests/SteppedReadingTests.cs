namespace Engine.Tests;

public class SteppedReadingTests
{
    private const string House = """<Object><Object name="Wall" template="wall"/><Object name="Roof" template="roof"/></Object>""";

    private readonly TestContent _content = new(
        ("house.xml", House),
        ("wall.xml", """<Object><Object name="Stone" template="stone"/></Object>"""),
        ("stone.xml", "<Object/>"),
        ("roof.xml", """<Object><Object name="Straw"/></Object>"""),
        ("lamp.xml", """<Object name="Lamp" template="stone"/>"""),
        ("broken.xml", """<Object><Object template="stone"/><Object template="nowhere"/></Object>"""));

    [Fact]
    public async Task FramesGoOnWhileAHouseIsRead()
    {
        using var content = _content;
        var reading = Read("house");
        for (var frames = 1; frames < 3; frames++)
        {
            Assert.False(reading.IsCompleted);
            FrameLoop.Step(0.01f);
        }
        StepUntilDone(reading);
        Assert.NotNull((await reading)!.Find("Roof/Straw"));
    }

    [Theory]
    [InlineData("house", "Roof/Straw")]
    [InlineData("lamp", "")]
    public async Task WhoeverAsksInTheMeantimeGetsAllOfIt(string id, string part)
    {
        using var content = _content;
        var reading = Read("house");
        FrameLoop.Step(0.01f);
        var asked = Assets.Load<SceneObject>(id)!;
        Assert.True(part.Length == 0 || asked.Find(part) is not null);
        StepUntilDone(reading);
        Assert.Same(await reading, Assets.Load<SceneObject>("house"));
    }

    [Fact]
    public async Task AFaultIsThrownToWhoeverReads()
    {
        using var content = _content;
        var (broken, house) = (Read("broken"), Read("house"));
        StepUntilDone(broken);
        await Assert.ThrowsAsync<ContentException>(() => broken);
        StepUntilDone(house);
        Assert.NotNull(await house);
    }

    /// <summary>Each asset takes a step.</summary>
    private static Task<SceneObject?> Read(string id) => SteppedReading.RunInSteps(() => Assets.Load<SceneObject>(id), static () => 0).AsTask();

    private static void StepUntilDone(Task task)
    {
        for (var frames = 0; !task.IsCompleted; frames++)
        {
            Assert.True(frames < 100, "it never ends");
            FrameLoop.Step(0.01f);
        }
    }
}
