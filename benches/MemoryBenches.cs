namespace Bench;

/// <summary>Resident megabytes at home after nine levels and the windows of ten events.</summary>
internal sealed class MemoryBench : IBench
{
    public string Name => "memory";

    public Limit Limit => new(650);

    public double Run() => MemoryOfGame.Megabytes.Value[0];
}

/// <summary>How many of them eleven more levels add.</summary>
internal sealed class MemoryGrowthBench : IBench
{
    public string Name => "memory.growth";

    public Limit Limit => new(50);

    public double Run() => MemoryOfGame.Megabytes.Value[1] - MemoryOfGame.Megabytes.Value[0];
}
