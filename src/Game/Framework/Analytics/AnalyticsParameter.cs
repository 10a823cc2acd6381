/*
 * Describes one named event value; only Value, empty at first, can change after construction.
 */
namespace Orvat.Framework.Analytics;

public sealed class AnalyticsParameter(int id, bool required, int pii, string name)
{
    public int Id { get; } = id;

    public bool Required { get; } = required;

    public int Pii { get; } = pii;

    public string Name { get; } = name;

    public string Value { get; set; } = "";
}
