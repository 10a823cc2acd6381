/*
 * Checks a segmentation config for values that would mislead the choice of a segment.
 * ValidateConfig gathers errors from the four Check methods and warnings from FindOddities,
 * without stopping at the first; ValidateAndLog turns the result into one log entry. The cheat
 * panel runs it on the config in use or on the bundled one.
 */
using System.Globalization;

namespace Orvat.HollinOfUsko.M3Segmentation.Validation;

/// <summary>What is wrong with a configuration, and what only looks odd.</summary>
public sealed record ValidationResult(IReadOnlyList<string> Errors, IReadOnlyList<string> Warnings)
{
    public bool IsValid => Errors.Count == 0;
}

/// <summary>Looks for values that load well, but sort players in a way that nobody can want.</summary>
public static class Match3SegmentationConfigValidator
{
    public static ValidationResult ValidateConfig(Match3SegmentationConfig? config) => config is null
        ? new ValidationResult(["Configuration cannot be null"], [])
        : new ValidationResult(
            [.. CheckWindow(config), .. CheckSegments(config), .. CheckLevels(config), .. CheckBands(config)],
            [.. FindOddities(config)]);

    public static void ValidateAndLog(Match3SegmentationConfig? config)
    {
        var result = ValidateConfig(config);
        // Warnings alone are logged as an error too, but without the invalid title, as List yields
        // nothing for an empty list.
        if (result is { IsValid: true, Warnings: [] })
            Log.Info("Match3SegmentationConfig is valid!");
        else
            Log.Error(string.Join('\n', [.. List("Match3SegmentationConfig is invalid!\n\nErrors:", result.Errors), .. List("Warnings:", result.Warnings)]));

        static IEnumerable<string> List(string title, IReadOnlyList<string> lines) => lines.Count == 0 ? [] : [title, .. lines.Select(line => $"  • {line}")];
    }

    private static IEnumerable<string> FindOddities(Match3SegmentationConfig config)
    {
        // The constructor leaves the version at 0; it is set from the document or by
        // MigrateFromV1.
        if (config.Version != Match3SegmentationConfig.CurrentVersion)
            yield return string.Create(CultureInfo.InvariantCulture, $"Expected version {Match3SegmentationConfig.CurrentVersion}, got {config.Version}");
        if (config.LevelEasy < config.LevelNormal)
            yield return "level_easy is less than level_normal — easy activates before normal";
    }

    private static IEnumerable<string> CheckWindow(Match3SegmentationConfig config)
    {
        // The config compares both texts exactly and takes anything else for the other choice:
        // "Attempts" would act as wins, and "Rolling" as bucket.
        if (config.SwitchType is not ("wins" or "attempts"))
            yield return $"Invalid switch_type '{config.SwitchType}'. Valid: wins, attempts";
        if (config.WindowMode is not ("bucket" or "rolling"))
            yield return $"Invalid window_mode '{config.WindowMode}'. Valid: bucket, rolling";
        // With a count of 0 a window without a single attempt would already be full.
        if (config.Count < 1)
            yield return string.Create(CultureInfo.InvariantCulture, $"count must be positive, got {config.Count}");
    }

    private static IEnumerable<string> CheckSegments(Match3SegmentationConfig config)
    {
        var segments = config.ActiveSegments;
        foreach (var repeated in segments.GroupBy(segment => segment).Where(same => same.Count() > 1))
            yield return $"Duplicate segment '{repeated.Key.ToSegmentId()}'";
        // Compares neighbours by enum value, as SegmentResolver goes one place along this list for
        // easier or harder. Equal neighbours pass here, having been reported as duplicates.
        if (segments.Zip(segments.Skip(1)).Any(pair => pair.Second < pair.First))
            yield return "segments must follow order: easy → normal → hard → extrahard";
        // Three entries may still lack a needed one, as easy, easy, normal do, hence the second
        // test.
        if (segments.Count < 3)
            yield return "segments must contain at least easy, normal, hard";
        else if (!segments.Contains(M3Segment.Easy) || !segments.Contains(M3Segment.Normal) || !segments.Contains(M3Segment.Hard))
            yield return "segments must include easy, normal and hard";
        // SegmentResolver returns a segment that is not listed unchanged, so a player who begins
        // with such a default would stay there.
        if (!segments.Contains(config.DefaultSegment))
            yield return $"Default segment '{config.DefaultSegment.ToSegmentId()}' is not listed in segments";
    }

    private static IEnumerable<string> CheckLevels(Match3SegmentationConfig config)
    {
        if (config.LevelNormal < 0)
            yield return "level_normal cannot be negative";
        if (config.LevelHard < config.LevelEasy)
            yield return "level_hard must be >= level_easy";
        // Below 0 extrahard is switched off, and the checks after this do not apply.
        if (config.LevelExtraHard < 0)
            yield break;
        if (config.LevelExtraHard < config.LevelHard)
            yield return "level_extrahard must be >= level_hard when enabled";
        if (!config.ActiveSegments.Contains(M3Segment.ExtraHard))
            yield return "segments must include extrahard when level_extrahard is enabled";
    }

    private static IEnumerable<string> CheckBands(Match3SegmentationConfig config)
    {
        if (config.Bands.Count == 0)
            yield return "bands cannot be empty";
        // The constructor has sorted the bands, so what this finds is equal levels: with two bands
        // of level 100, TryGetBand takes the first for levels up to 100.
        foreach (var (i, (band, next)) in config.Bands.Zip(config.Bands.Skip(1)).Index())
            if (band.Level >= next.Level)
                yield return string.Create(
                    CultureInfo.InvariantCulture,
                    $"Band levels must be in ascending order. Band {i + 1} (level: {band.Level}) >= band {i + 2} (level: {next.Level})");
        foreach (var band in config.Bands)
        {
            if (band.HighThreshold < 0)
                yield return string.Create(CultureInfo.InvariantCulture, $"Band {band.Level}: high threshold cannot be negative");
            if (band.LowThreshold < 0)
                yield return string.Create(CultureInfo.InvariantCulture, $"Band {band.Level}: low threshold cannot be negative");
            // Without a low threshold the comparison is false, so such a band passes. With both at
            // 40 a middle segment could hold nobody: a rate of 40 moves the player easier, 39
            // harder.
            if (band.HighThreshold <= band.LowThreshold)
                yield return string.Create(
                    CultureInfo.InvariantCulture, $"Band {band.Level}: high ({band.HighThreshold}) must be greater than low ({band.LowThreshold})");
        }
    }
}
