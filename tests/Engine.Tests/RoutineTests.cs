using System.Collections;

namespace Engine.Tests;

public class RoutineTests
{
    private readonly List<string> _calls = [];
    private readonly Component _owner;

    public RoutineTests()
    {
        RunOnce.Run();
        _owner = new SceneObject("Owner").AddComponent<Idle>();
    }

    [Fact]
    public void RunsTheFirstStretchInsideTheStartCall()
    {
        IEnumerator Steps()
        {
            _calls.Add("first");
            yield return new WaitUntil(() => true);
            _calls.Add("condition holds already");
            yield return Nested();
            _calls.Add("after nested");
        }

        IEnumerator Nested()
        {
            _calls.Add("nested");
            yield return null;
            _calls.Add("next frame");
        }

        var routine = _owner.StartRoutine(Steps());
        Assert.Equal(["first", "condition holds already", "nested"], _calls);
        FrameLoop.Step(0.1f);
        Assert.Equal(["next frame", "after nested"], _calls[3..]);
        Assert.True(routine.IsDone);
    }

    [Fact]
    public void AStopFromInsideLetsTheStepReachItsYieldAndCleansUp()
    {
        IEnumerator Steps()
        {
            try
            {
                _owner.StopRoutines();
                _owner.StartRoutine(Later());
                _calls.Add("rest of the step");
                yield return null;
                _calls.Add("never");
            }
            finally
            {
                _calls.Add("clean-up");
            }
        }

        IEnumerator Later()
        {
            yield return null;
            _calls.Add("started after the stop");
        }

        _owner.StartRoutine(Steps());
        FrameLoop.Step(0.1f);
        Assert.Equal(["rest of the step", "clean-up", "started after the stop"], _calls);
    }

    [Fact]
    public void EndsWithItsObjectsActivity()
    {
        IEnumerator Steps()
        {
            yield return null;
            _calls.Add("never");
        }

        var routine = _owner.StartRoutine(Steps());
        _owner.SceneObject.SetActive(false);
        Assert.True(routine.IsDone);
        Assert.True(_owner.StartRoutine(Steps()).IsDone);
        FrameLoop.Step(0.1f);
        Assert.Empty(_calls);
    }

    [Fact]
    public void AWaitMeasuresAnewFromEachYield()
    {
        var wait = new WaitSeconds(0.25f);

        IEnumerator Steps()
        {
            yield return wait;
            _calls.Add("one");
            yield return wait;
            _calls.Add("two");
        }

        _owner.StartRoutine(Steps());
        for (var frame = 1; frame <= 6; frame++)
        {
            FrameLoop.Step(0.125f);
            Assert.Equal(frame / 2 > 2 ? 2 : frame / 2, _calls.Count);
        }
    }

    private sealed class Idle : Component;
}
