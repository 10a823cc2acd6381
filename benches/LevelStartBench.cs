/*
 * Times the workbench, opened on one level, from its start to the output line
 * LevelStarter.BoardIsSeen.
 */
using Workbench.Levels;

namespace Bench;

/// <summary>Until a level's whole board is seen.</summary>
internal sealed class LevelStartBench : StartRatioBench
{
    public override string Name => "level.start.ratio";

    public override Limit Limit => new(5);

    protected override Start Measure() => StartTimes.UntilLine(LevelStarter.BoardIsSeen, StartTimes.Workbench, "--level", "meadow_1_1");
}
