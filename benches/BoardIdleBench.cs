using Engine;
using Workbench.Levels;

namespace Bench;

/// <summary>Managed bytes that a frame of a full board allocates while the player thinks.</summary>
internal sealed class BoardIdleBench : IBench
{
    public string Name => "board.idle.bytes";

    public Limit Limit => new(0);

    public double Run() => FrameBytes.Median("match3", _ => Wait.Until(() => RandomPlayer.HasTurn), "thicket");
}
