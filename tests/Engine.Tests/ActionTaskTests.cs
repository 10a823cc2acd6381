using Engine.Graphs;

namespace Engine.Tests;

public class ActionTaskTests
{
    [Theory]
    [InlineData("at once", true)]
    [InlineData("with an error", false)]
    public void EndsOnceWhateverHappensInside(string how, bool succeeds)
    {
        var task = new TestTask(how);
        var ends = new List<bool>();
        task.Ended += ends.Add;
        task.Execute();
        Assert.False(task.IsRunning);
        Assert.Equal([succeeds], ends);
        Assert.Equal(1, task.Stops);
    }

    private sealed class TestTask(string how) : ActionTask
    {
        public int Stops { get; private set; }

        protected override void OnExecute()
        {
            if (how == "with an error")
                throw new InvalidOperationException(how);
            EndAction();
            EndAction(false);
        }

        protected override void OnStop(bool isInterrupted) => Stops++;
    }
}
