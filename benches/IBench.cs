namespace Bench;

/// <summary>Takes one figure, a ratio or a count, so that it says the same on a slow machine.</summary>
internal interface IBench
{
    string Name { get; }

    double Run();
}
