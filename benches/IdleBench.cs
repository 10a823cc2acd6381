namespace Bench;

/// <summary>Managed bytes that a frame of the gallery allocates while nobody touches it.</summary>
internal sealed class IdleBench : IBench
{
    public string Name => "idle.bytes";

    public Limit Limit => new(0);

    public double Run() => FrameBytes.Median("gallery");
}
