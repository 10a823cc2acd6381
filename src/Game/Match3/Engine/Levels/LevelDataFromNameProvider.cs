/*
 * Takes the last two underscore-separated numbers from a level's name with one pattern, and falls
 * back to the caller's default when a number cannot be read.
 */
using System.Globalization;
using System.Text.RegularExpressions;

namespace Orvat.DeveVudodad.LevelsChart.Impl;

/// <summary>Reads the number and the variant at the end of a level's name, as in "forest_12_3".</summary>
public static partial class LevelDataFromNameProvider
{
    /// <summary>
    /// These must equal the group names written in the pattern.
    /// </summary>
    public const string LEVEL_NUM_REGEX_GROUP = "level_num";
    public const string LEVEL_VARIANT_REGEX_GROUP = "variant";

    public static int GetLevelNumber(string? levelAssetName, int defaultValue) =>
        GetLevelIntData(levelAssetName, LEVEL_NUM_REGEX_GROUP, defaultValue);

    public static int GetLevelVariant(string? levelAssetName, int defaultValue) =>
        GetLevelIntData(levelAssetName, LEVEL_VARIANT_REGEX_GROUP, defaultValue);

    /// <summary>
    /// Never throws for a bad name: a failed match or unknown group yields an empty span, which
    /// TryParse rejects like an overflow. So "forest_12" and the number in "forest__3" both give
    /// defaultValue.
    /// </summary>
    public static int GetLevelIntData(string? levelAssetName, string groupName, int defaultValue)
    {
        if (levelAssetName is null)
        {
            Log.Info("null string");
            return defaultValue;
        }
        var group = LevelNamePattern().Match(levelAssetName).Groups[groupName];
        if (int.TryParse(group.ValueSpan, CultureInfo.InvariantCulture, out var number))
            return number;
        Log.Info($"Level num not found in {levelAssetName}! Please check!");
        return defaultValue;
    }

    [GeneratedRegex(@"^.+[_](?<level_num>\d*)[_](?<variant>\d*)$", RegexOptions.Singleline)]
    private static partial Regex LevelNamePattern();
}
