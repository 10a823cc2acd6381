namespace Bench;

/// <summary>How long the gallery takes from the start of its process to its first whole picture and back, over a program that only opens a window.</summary>
internal sealed class StartBench : IBench
{
    public string Name => "start.ratio";

    public Limit Limit => new(3);

    public double Run() => StartTimes.Ratio(
        () => StartTimes.UntilExit(StartTimes.Workbench, "--scene", "gallery", "--frames", "2"),
        () => StartTimes.UntilExit(StartTimes.Bench, StartTimes.BareWindow));
}
