namespace Orvat.HollinOfUsko.Analytics;

/// <summary>Marks a build or a tester in what developers are told.</summary>
public sealed class TechnicalTagProvider
{
    public string TechnicalTag { get; set; } = "";
}
