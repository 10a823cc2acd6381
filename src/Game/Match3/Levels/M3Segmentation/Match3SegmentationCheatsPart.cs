/*
 * Builds the cheat panel for segmentation, which overrides the segment or loss rate, edits the
 * counted attempts and runs the config validator. Entries lays out the list, with rolling or
 * bucket entries by the mode of the loaded config. Edits go through Change, which applies them and
 * then rebuilds the panel, because the labels hold values read while the list was built.
 */
using System.Globalization;
using Orvat.Framework.Assets;
using Orvat.Framework.Cheats;
using Orvat.HollinOfUsko.M3Segmentation.Save;
using Orvat.HollinOfUsko.M3Segmentation.Validation;
using Orvat.HollinOfUsko.M3Segmentation.Window;
using Orvat.HollinOfUsko.Saver.Data;
using Orvat.HollinOfUsko.Saves;

namespace Orvat.HollinOfUsko.M3Segmentation;

/// <summary>Shows how hard levels are for the player and why, and makes them easier or harder.</summary>
public sealed class Match3SegmentationCheatsPart : BaseCheatsPartGeneric<Match3Segmentation>
{
    private const string Category = "M3 Segmentation";

    [Inject] private ISaveStateProvider _saveStateProvider = null!;
    [Inject] private Match3SegmentationConfigProvider _configProvider = null!;
    [Inject] private IAssets _assets = null!;

    /// <summary>
    /// Entries keeps it at 1 or above. In bucket mode it picks the range whose counts are shown and
    /// edited; in rolling mode it merely labels the snapshot.
    /// </summary>
    private int _previewLevel = 100;

    private IMatch3SegmentationSave Save => _saveStateProvider.Match3SegmentationSave;

    private IList<bool> Attempts => Save.RollingAttemptWins;

    /// <summary>
    /// False also when no config could be loaded, so the bucket entries show then. Reading Config
    /// loads it if no level has done so yet.
    /// </summary>
    private bool IsRolling => Module.Config is { IsRolling: true };

    /// <summary>The counts by which the segment of the previewed level is chosen.</summary>
    private Match3SegmentationData Counts => IsRolling ? RollingWindowBuffer.ToSnapshot(Attempts, _previewLevel) : Save.GetOrAddRange(_previewLevel);

    /// <summary>
    /// NaN means that no full window gives a rate. An override goes before the counts, and one lost
    /// attempt in three shows as 33.3%.
    /// </summary>
    private string LossRate => Module.CalculateLossRate(Counts) is var rate && float.IsNaN(rate) ? "NaN" : string.Create(CultureInfo.InvariantCulture, $"{rate:0.#}%");

    /// <summary>
    /// Describe runs once for the label and again on the click, so the log gets the state of that
    /// moment.
    /// </summary>
    [CheatsGroup(Category, ViewType = GroupViewType.VerticalList, UpdateType = DataUpdateType.OnRequest)]
    public IEnumerable<CheatItem> Entries() =>
    [
        Button("", Describe(), () => Log.Info($"#{nameof(Match3SegmentationCheatsPart)}# {Describe()}")),
        .. Enum.GetValues<M3Segment>().Select(segment => Button("", $"Override Segment | {segment.ToSegmentId()}", () => Change(() => Module.OverrideSegment = segment.ToSegmentId()))),
        Button("", "Reset Override Segment", () => Change(() => Module.OverrideSegment = "")),
        Field<int>("", string.Create(CultureInfo.InvariantCulture, $"Preview level | {_previewLevel}"), level => Change(() => _previewLevel = Math.Max(1, level))),
        Field<float>("", $"LossRate: {LossRate} | Override: {Module.OverrideLossRate?.ToString(CultureInfo.InvariantCulture) ?? "-"}",
            rate => Change(() => Module.OverrideLossRate = Math.Clamp(rate, 0, 100))),
        Button("", "Reset Override Loss Rate", () => Change(() => Module.OverrideLossRate = null)),
        .. IsRolling ? RollingEntries() : BucketEntries(),
        Button("", "Run Segmentation Validator (Current)", () => Match3SegmentationConfigValidator.ValidateAndLog(Module.Config)),
        Button("", "Run Segmentation Validator (From Provider)", () =>
            Match3SegmentationConfigValidator.ValidateAndLog(Match3SegmentationConfig.Load(_assets.GetAsset(_configProvider.ConfigReference)?.Text))),
    ];

    /// <summary>
    /// These write to the attempts themselves, since Counts is a fresh snapshot in this mode and
    /// changes to it would be lost. The segment is not recalculated until WinLevel runs.
    /// </summary>
    private IEnumerable<CheatItem> RollingEntries() =>
    [
        Button("", "Add won attempt", () => Change(() => Attempts.Add(true))),
        Button("", "Add lost attempt", () => Change(() => Attempts.Add(false))),
        Button("", "Clear attempts", () => Change(Attempts.Clear)),
    ];

    /// <summary>
    /// The setters rely on GetOrAddRange handing out the object that the save keeps, and not a
    /// copy.
    /// </summary>
    private IEnumerable<CheatItem> BucketEntries() =>
    [
        Field<int>("", string.Create(CultureInfo.InvariantCulture, $"Change StartCount | {Counts.StartCount}"), count => Change(() => Counts.StartCount = count)),
        Field<int>("", string.Create(CultureInfo.InvariantCulture, $"Change WinCount | {Counts.WinCount}"), count => Change(() => Counts.WinCount = count)),
    ];

    private string Describe()
    {
        var config = Module.Config is { } loaded
            ? string.Create(CultureInfo.InvariantCulture, $"{loaded.WindowMode} | {loaded.SwitchType} | count={loaded.Count}")
            : "not loaded";
        return $"Segment: {Module.GetCurrentSegment()} | Config: {config} | Attempts: [{string.Join(", ", Attempts.Select(isWon => isWon ? "won" : "lost"))}]";
    }

    private void Change(Action change)
    {
        change();
        ModuleCheats.RebuildCheatsPanelView();
    }
}
