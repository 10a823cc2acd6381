using System.Globalization;

namespace Bench;

/// <summary>Takes one figure, a ratio or a count, so that it says the same on a slow machine.</summary>
internal interface IBench
{
    string Name { get; }

    Limit Limit { get; }

    /// <summary>What stands beside the figure, once it is taken.</summary>
    string Note => "";

    double Run();
}

/// <summary>What a figure has to hold.</summary>
internal readonly record struct Limit(double Value, bool IsLeast = false)
{
    public bool Holds(double figure) => IsLeast ? figure >= Value : figure <= Value;

    public override string ToString() => string.Create(CultureInfo.InvariantCulture, $"{(IsLeast ? "at least" : "at most")} {Value}");
}
