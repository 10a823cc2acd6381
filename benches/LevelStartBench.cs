using Workbench.Levels;

namespace Bench;

/// <summary>How long a level takes from the start of its process to the whole board, over a program that only opens a window and draws a frame.</summary>
internal sealed class LevelStartBench : IBench
{
    public string Name => "level.start.ratio";

    public Limit Limit => new(5);

    public double Run() => StartTimes.Ratio(
        () => StartTimes.UntilLine(LevelStarter.BoardIsSeen, StartTimes.Workbench, "--level", "meadow_1_1"),
        () => StartTimes.UntilLine(StartTimes.Drawn, StartTimes.Bench, StartTimes.BareWindow));
}
