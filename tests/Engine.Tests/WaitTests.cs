/*
 * Steps the frame loop by hand to show in which step a wait lets its method go on. Each test
 * starts async methods with Forget, which note their progress in a shared list, and then compares
 * the list after a known number of steps.
 */
namespace Engine.Tests;

public class WaitTests
{
    private readonly List<string> _calls = [];

    public WaitTests() => RunOnce.Run();

    [Fact]
    public void ConditionsAreFirstTestedInTheNextUpdateAndZeroSecondsCostAFrame()
    {
        async ValueTask Steps()
        {
            // The condition holds from the start, yet nothing goes on before the first step.
            await Wait.Until(() => true);
            _calls.Add("condition");
            await Wait.Seconds(0);
            _calls.Add("no time");
            await Wait.FrameEnd();
            _calls.Add("frame end");
        }

        Steps().Forget();
        Assert.Empty(_calls);
        FrameLoop.Step(0.1f);
        Assert.Equal(["condition"], _calls);
        FrameLoop.Step(0.1f);
        // One step is enough for both: the wait for the frame's end begins in the update and is
        // over by the end of that same step.
        Assert.Equal(["condition", "no time", "frame end"], _calls);
    }

    [Fact]
    public void ACancelledWaitEndsWithAnErrorOrQuietly()
    {
        using var source = new CancellationTokenSource();

        async ValueTask Strict()
        {
            try
            {
                await Wait.Seconds(10, cancellation: source.Token);
            }
            catch (OperationCanceledException)
            {
                _calls.Add("error");
            }
        }

        async ValueTask Quiet()
        {
            // Quietly lets the method go on after the cancellation, where the strict one gets an
            // exception.
            await Wait.Seconds(10, cancellation: source.Token).Quietly();
            _calls.Add("quiet");
        }

        Strict().Forget();
        Quiet().Forget();
        source.Cancel();
        FrameLoop.Step(0.1f);
        Assert.Equal(["error", "quiet"], _calls);
    }

    [Fact]
    public void SecondsFollowTheirClock()
    {
        async ValueTask After(string name, Clock clock)
        {
            await Wait.Seconds(0.15f, clock);
            _calls.Add(name);
        }

        // At scale 0 two steps give the unscaled clock 0.2 s, past the 0.15 s, and the scaled one
        // nothing. At scale 2 a single step adds 0.2 s to it.
        GameTime.Scale = 0;
        After("scaled", GameTime.Scaled).Forget();
        After("unscaled", GameTime.Unscaled).Forget();
        FrameLoop.Step(0.1f);
        FrameLoop.Step(0.1f);
        Assert.Equal(["unscaled"], _calls);
        GameTime.Scale = 2;
        FrameLoop.Step(0.1f);
        Assert.Equal(["unscaled", "scaled"], _calls);
    }
}
