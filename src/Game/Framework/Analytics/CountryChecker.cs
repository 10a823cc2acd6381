using System.Globalization;

namespace Orvat.Framework.Analytics;

/// <summary>Where the player lives, as two capital letters; empty if nobody knows.</summary>
public interface ICountryChecker
{
    string CountryCode { get; }
}

/// <summary>Takes the region that the system is set to. The save keeps it for a day without one.</summary>
public sealed class CountryChecker : ICountryChecker
{
    /// <summary>What the runtime says without any settings.</summary>
    private const string Nowhere = "IV";

    public CountryChecker(IAnalyticsSave save)
    {
        var code = RegionInfo.CurrentRegion.TwoLetterISORegionName;
        if (IsValidCountryCode(code))
            save.CountryCode = code;
        CountryCode = save.CountryCode;
    }

    public string CountryCode { get; }

    private static bool IsValidCountryCode(string code) => code.Length == 2 && code.All(char.IsAsciiLetterUpper) && code != Nowhere;
}
