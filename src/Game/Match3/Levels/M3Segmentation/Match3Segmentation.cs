/*
 * Sorts the player into a difficulty segment by the share of lost attempts. StartLevel and
 * WinLevel feed the save with counts; when a win leaves the window full, Recalculate hands the
 * loss rate and the level's band to SegmentResolver, stores the result and raises the change
 * events. Config and save are both reached through Initialize, which loads the config on first
 * use, from remote config or else from the bundled asset. Without a config, starts and wins are
 * not counted.
 */
using Orvat.Framework.Assets;
using Orvat.HollinOfUsko.FeatureToggle;
using Orvat.HollinOfUsko.M3Segmentation.Save;
using Orvat.HollinOfUsko.Saver.Data;
using Orvat.HollinOfUsko.Saves;
using Orvat.OpenApi.HollinOfUsko.Analytics.Model;

namespace Orvat.HollinOfUsko.M3Segmentation;

/// <inheritdoc/>
/// <remarks>Counts attempts and wins until there are enough of them, then sorts the player anew.</remarks>
public sealed class Match3Segmentation(
    IFeatureToggle featureToggle, IFirebaseRemoteConfigProvider remoteConfigProvider, IAssets assets, Match3SegmentationConfigProvider configProvider,
    ISaveStateProvider saveStateProvider) : IMatch3Segmentation
{
    private const string MATCH3_SEGMENTATION_KEY = "m3_segmentation_config_it3";
    private const int LevelsOfBucket = 100;
    private const string Tag = "#Match3Segmentation# ";

    /// <summary>
    /// Kept from StartLevel, because a win may already have moved the player to another segment
    /// when the finished level is described.
    /// </summary>
    private string _levelStartSegment = "";
    private bool _isInitialized;

    public event Action<string>? OnSegmentChanged;

    public event Action<SegmentRecalculationResult, Match3SegmentationData>? OnM3SegmentationChanged;

    /// <summary>Read when the first level wants it: the start has no time for it.</summary>
    public Match3SegmentationConfig? Config
    {
        get
        {
            Initialize();
            return field;
        }
        private set;
    }

    /// <summary>For tests, as is the share of lost attempts in percent; empty and none for what the player's own attempts say.</summary>
    public string OverrideSegment { get; set; } = "";

    public float? OverrideLossRate { get; set; }

    private IMatch3SegmentationSave Save
    {
        get
        {
            Initialize();
            return saveStateProvider.Match3SegmentationSave;
        }
    }

    private string DefaultSegment => (Config?.DefaultSegment ?? M3Segment.Normal).ToSegmentId();

    public string GetCurrentSegment()
    {
        // With the toggle off even an override is ignored. Otherwise the override goes before the
        // saved segment, and the default serves a player who has none saved yet.
        if (!featureToggle.IsMatch3SegmentationEnable())
            return DefaultSegment;
        return OverrideSegment.Length > 0 ? OverrideSegment : Save.CurrentSegment.Length > 0 ? Save.CurrentSegment : DefaultSegment;
    }

    public void StartLevel(string levelId)
    {
        if (Config is null || string.IsNullOrWhiteSpace(levelId))
            return;
        Save.AddStartLevel(levelId, Config.Count);
        _levelStartSegment = GetCurrentSegment();
    }

    public void WinLevel(string levelId)
    {
        if (Config is null || string.IsNullOrWhiteSpace(levelId))
            return;
        var data = Save.AddWinLevel(levelId, Config.Count);
        // Starts alone move nobody, even where they fill a rolling window of attempts: the segment
        // is chosen anew on a win.
        if (IsFull(data))
            Recalculate(data);
    }

    /// <summary>In percent, of the window or else of the hundred levels before it; not a number as long as neither is full.</summary>
    public float CalculateLossRate(Match3SegmentationData data) =>
        OverrideLossRate ?? (TryGetVerifiedData(data) is { StartCount: > 0 } verified ? GetLossRate(verified) : float.NaN);

    public string GetMatch3SegmentationInfo() => Describe(GetCurrentSegment());

    public string GetMatch3StartLevelSegmentationInfo() => Describe(_levelStartSegment.Length > 0 ? _levelStartSegment : GetCurrentSegment());

    private void Initialize()
    {
        if (_isInitialized)
            return;
        // Set before loading, since the getters of Config and Save below call Initialize again and
        // would recurse without end. It also means that a failed load is not repeated.
        _isInitialized = true;
        // The bundled asset is read when remote config is not ready, is blank or does not parse,
        // as Load gives null in all three cases.
        Config = Load("FB remote config", remoteConfigProvider.IsInitialized ? remoteConfigProvider.GetStringValue(MATCH3_SEGMENTATION_KEY) : "")
            ?? Load("Assets remote config", assets.GetAsset(configProvider.ConfigReference)?.Text);
        if (Config is null)
            Log.Error($"{Tag}Couldn't load config");
        else
            Save.EnsureSaveFormat(Config.WindowMode);

        static Match3SegmentationConfig? Load(string source, string? json)
        {
            if (!string.IsNullOrWhiteSpace(json))
                Log.Info($"{Tag}{source}: {json}");
            return Match3SegmentationConfig.Load(json);
        }
    }

    /// <summary>
    /// Without a config this compares with null, which is false, so nothing counts as full. Starts
    /// are looked at in rolling mode with attempts; a bucket goes by wins whatever switch_type
    /// says.
    /// </summary>
    private bool IsFull(Match3SegmentationData data) =>
        (Config is { IsRolling: true, CountsAttempts: true } ? data.StartCount : data.WinCount) >= Config?.Count;

    private Match3SegmentationData? TryGetVerifiedData(Match3SegmentationData data)
    {
        if (IsFull(data))
            return data;
        // A bucket that is still filling falls back to the one keyed a hundred lower, so level 300
        // looks up 200. A rolling window has no earlier one.
        return Config is { IsRolling: false } && Save.SegmentationData.TryGetValue(data.Level - LevelsOfBucket, out var previous) && IsFull(previous) ? previous : null;
    }

    /// <summary>The thresholds are meant for numbers of this precision.</summary>
    private static float GetLossRate(Match3SegmentationData data) => (1 - (float)data.WinCount / data.StartCount) * 100;

    private static string Describe(string segment) => $"{{'m3_segment': '{segment}'}}";

    /// <summary>A full window of a hundred levels stays full: each further win in them may move the player once more.</summary>
    private void Recalculate(Match3SegmentationData data)
    {
        // Keeps GetLossRate from dividing by zero; 20 wins in 25 starts give 20 percent.
        if (data.StartCount < 1 || !Config!.TryGetBand(data.Level, out var band))
            return;
        var lossRate = OverrideLossRate ?? GetLossRate(data);
        var previous = Save.CurrentSegment;
        if (!M3SegmentExtensions.TryParseSegmentId(previous, out var segment))
            segment = Config.DefaultSegment;
        var resolved = SegmentResolver.Resolve(segment, lossRate, band, data.Level, Config).ToSegmentId();
        Save.CurrentSegment = resolved;
        // Done before the early return, so that a rolling window begins anew even where the
        // segment stays.
        Save.ClearRollingWindow();
        // Compares saved texts, not parsed segments: a first result of normal differs from an
        // empty save, so it is announced as a change even if normal was the default.
        if (previous == resolved)
        {
            Log.Info($"{Tag}Recalculate segment : {resolved} | {lossRate}% | unchanged");
            return;
        }
        OnSegmentChanged?.Invoke(resolved);
        Log.Info($"{Tag}Update segment : {resolved} | {lossRate}%");
        OnM3SegmentationChanged?.Invoke(new SegmentRecalculationResult(lossRate, previous, resolved), data);
    }
}

public static class Match3SegmentationBindings
{
    /// <summary>Needs the save in its final form.</summary>
    public static Container BindMatch3Segmentation(this Container container, Match3SegmentationConfigProvider configProvider)
    {
        container.Bind<Match3SegmentationConfigProvider>().ToInstance(configProvider);
        container.BindAll<Match3Segmentation>();
        container.BindM3SegmentationEvents();
        return container;
    }
}
