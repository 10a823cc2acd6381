using System.Diagnostics.CodeAnalysis;
using Newtonsoft.Json;
using Newtonsoft.Json.Linq;
using Orvat.Framework.Assets;

namespace Orvat.HollinOfUsko.M3Segmentation;

/// <summary>How hard levels are for a player, the easiest first.</summary>
public enum M3Segment
{
    Easy = 0,
    Normal = 1,
    Hard = 2,
    ExtraHard = 3,
}

public static class M3SegmentExtensions
{
    private static readonly string[] Ids = ["easy", "normal", "hard", "extrahard"];

    /// <summary>As saves and balances name it.</summary>
    public static string ToSegmentId(this M3Segment segment) => Ids[(int)segment];

    public static bool TryParseSegmentId(string? segmentId, out M3Segment segment)
    {
        var index = Array.IndexOf(Ids, segmentId?.Trim());
        segment = (M3Segment)Math.Max(0, index);
        return index >= 0;
    }
}

/// <summary>From which share of lost attempts on levels get easier, and below which they get harder; in percent.</summary>
/// <param name="Level">The last level that it counts for.</param>
public sealed record SegmentBand(
    [JsonProperty("level")] int Level, [JsonProperty("high")] float HighThreshold, [JsonProperty("low")] float? LowThreshold);

/// <summary>How players are sorted by difficulty.</summary>
public sealed class Match3SegmentationConfig
{
    public const int CurrentVersion = 2;

    private const int LevelsOfBucket = 100;

    /// <exception cref="FormatException">A segment has no such name.</exception>
    [JsonConstructor]
    public Match3SegmentationConfig(
        string? @default, [JsonProperty("switch_type")] string? switchType, int count, [JsonProperty("window_mode")] string? windowMode, string[] segments,
        [JsonProperty("level_easy")] int levelEasy, [JsonProperty("level_hard")] int levelHard, [JsonProperty("level_extrahard")] int levelExtraHard,
        SegmentBand[] bands, [JsonProperty("level_normal")] int levelNormal = 0)
    {
        DefaultSegment = Parse(@default);
        SwitchType = switchType ?? "";
        Count = count;
        WindowMode = windowMode ?? "";
        ActiveSegments = [.. (segments ?? throw new FormatException("There are no segments")).Select(Parse)];
        LevelNormal = levelNormal;
        LevelEasy = levelEasy;
        LevelHard = levelHard;
        LevelExtraHard = levelExtraHard;
        Bands = [.. (bands ?? throw new FormatException("There are no bands")).OrderBy(band => band.Level)];
    }

    /// <summary>Of the form in which it is written.</summary>
    [JsonProperty("version")]
    public int Version { get; private init; }

    public M3Segment DefaultSegment { get; }

    /// <summary>A rolling window is full after so many attempts, else after so many wins.</summary>
    public bool CountsAttempts => SwitchType == "attempts";

    public string SwitchType { get; }

    /// <summary>The size of a window.</summary>
    public int Count { get; }

    /// <summary>Rolling, else all levels of a hundred share one window.</summary>
    public bool IsRolling => WindowMode == "rolling";

    public string WindowMode { get; }

    /// <summary>The easiest first.</summary>
    public IReadOnlyList<M3Segment> ActiveSegments { get; }

    /// <summary>From this level on players may have it normal, and so on; below 0 nobody may.</summary>
    public int LevelNormal { get; }

    public int LevelEasy { get; }

    public int LevelHard { get; }

    public int LevelExtraHard { get; }

    public IReadOnlyList<SegmentBand> Bands { get; }

    /// <summary>None, with a line in the log, where the text is none.</summary>
    public static Match3SegmentationConfig? Load(string? json)
    {
        if (string.IsNullOrWhiteSpace(json))
            return null;
        try
        {
            var document = JObject.Parse(json);
            return (int?)document["version"] == CurrentVersion ? document.ToObject<Match3SegmentationConfig>() : MigrateFromV1(document);
        }
        catch (Exception exception)
        {
            Log.Exception(new InvalidDataException($"#Match3Segmentation# Failed to load config: {exception.Message}", exception));
            return null;
        }
    }

    /// <summary>Writes a document of the first version in today's form, for whoever keeps it.</summary>
    /// <exception cref="ArgumentException">There is no document.</exception>
    public static string MigrateFromV1JsonToV2Json(string v1Json, Formatting formatting)
    {
        if (string.IsNullOrWhiteSpace(v1Json))
            throw new ArgumentException("V1 JSON is empty.", nameof(v1Json));
        var config = MigrateFromV1(JObject.Parse(v1Json));
        return new JObject
        {
            ["version"] = config.Version,
            ["default"] = config.DefaultSegment.ToSegmentId(),
            ["switch_type"] = config.SwitchType,
            ["count"] = config.Count,
            ["window_mode"] = config.WindowMode,
            ["segments"] = new JArray(config.ActiveSegments.Select(segment => segment.ToSegmentId())),
            ["level_easy"] = config.LevelEasy,
            ["level_normal"] = config.LevelNormal,
            ["level_hard"] = config.LevelHard,
            ["level_extrahard"] = config.LevelExtraHard,
            ["bands"] = JArray.FromObject(config.Bands),
        }.ToString(formatting);
    }

    /// <summary>The last band also counts for all levels above it.</summary>
    public bool TryGetBand(int levelNumber, [NotNullWhen(true)] out SegmentBand? band)
    {
        band = Bands.FirstOrDefault(candidate => candidate.Level >= levelNumber) ?? Bands.LastOrDefault();
        return band is not null;
    }

    /// <summary>The first version had groups of levels, with ways from each segment to the others.</summary>
    private static Match3SegmentationConfig MigrateFromV1(JObject document)
    {
        var bands = new List<SegmentBand>();
        foreach (var group in (document["groups"] as JArray ?? []).OrderBy(group => (int?)group["level"] ?? 0))
        {
            var normal = (group["stages"] as JArray ?? []).FirstOrDefault(stage => (string?)stage["current"] == "normal");
            List<float> lossRates = [.. (normal?["transitions"] as JArray ?? []).Select(way => (float?)way["loss_rate"] ?? 0).OrderDescending()];
            if (lossRates.Count > 0)
                bands.Add(new SegmentBand((int?)group["level"] ?? 0, lossRates[0], lossRates.Count > 2 ? lossRates[1] : null));
        }
        var levelHard = bands.Find(band => band.LowThreshold is not null)?.Level ?? 0;
        return new Match3SegmentationConfig(
            (string?)document["default"] ?? "normal", "wins", LevelsOfBucket, "bucket", ["easy", "normal", "hard"], bands.FirstOrDefault()?.Level ?? 100,
            levelHard > 0 ? levelHard : 300, -1, [.. bands])
        {
            Version = CurrentVersion,
        };
    }

    private static M3Segment Parse(string? segmentId) =>
        M3SegmentExtensions.TryParseSegmentId(segmentId, out var segment) ? segment : throw new FormatException($"Unknown segment id '{segmentId}'.");
}

/// <summary>The document that came with the program.</summary>
public sealed class Match3SegmentationConfigProvider : DataAsset
{
    [Authored] private DocumentReference<Match3SegmentationConfig> _configReference = new();

    public DocumentReference<Match3SegmentationConfig> ConfigReference => _configReference;
}
