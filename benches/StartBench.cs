namespace Bench;

/// <summary>Until the gallery has drawn its first whole picture and ended again.</summary>
internal sealed class StartBench : StartRatioBench
{
    public override string Name => "start.ratio";

    public override Limit Limit => new(3);

    protected override Start Measure() => StartTimes.UntilExit(StartTimes.Workbench, "--scene", "gallery", "--frames", "2");

    protected override Start MeasureBare() => StartTimes.UntilExit(StartTimes.Bench, StartTimes.BareWindow);
}
