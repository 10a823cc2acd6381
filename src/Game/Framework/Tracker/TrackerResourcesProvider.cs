namespace Orvat.Framework.Tracker.Impl;

/// <summary>A test that came with the program has the same files as a recorded one, in a folder of the content, and comes before one of the same name.</summary>
public sealed class TrackerResourcesProvider : ITrackerResourcesProvider
{
    public string RootSaveDirectory => Path.Combine(Folders.PersistentData, "m3_tracks");

    public TrackerTestData GetTrackerTestData(string id) => new(file => Find(id, file));

    public TextAsset? GetTrackData(string trackId) => GetTrackerTestData(trackId).TrackData;

    public TextAsset? GetTrackLevelData(string trackId) => GetTrackerTestData(trackId).LevelData;

    public TextAsset? GetTrackFieldData(string trackId) => GetTrackerTestData(trackId).FieldData;

    public TextAsset? GetTrackGoalsData(string trackId) => GetTrackerTestData(trackId).GoalsData;

    public TextAsset? GetTrackStartedLevelSettingsData(string trackId) => GetTrackerTestData(trackId).StartedLevelSettingsData;

    public string GetLevelSavePath(string? testName) => GetSavePath(testName, $"{TrackerTestData.Level}.json");

    public string GetFieldStateSavePath(string? testName) => GetSavePath(testName, $"{TrackerTestData.Field}.json");

    public string GetGoalsStateSavePath(string? testName) => GetSavePath(testName, $"{TrackerTestData.Goals}.json");

    public string GetStartedLevelSettingsSavePath(string? testName) => GetSavePath(testName, $"{TrackerTestData.StartedLevelSettings}.json");

    public string GetTrackSavePath(string? testName) => GetSavePath(testName, $"{TrackerTestData.Track}.json");

    public string GetTestSavePath(string? testName) => GetSavePath(testName, $"{testName}.cs");

    public string[]? GetTrackNames() => TrackerTestDataContainer.Names is { Length: > 0 } names ? names : null;

    private TextAsset? Find(string test, string file)
    {
        if (TrackerTestDataContainer.Find(test, file) is { } data)
            return data;
        var recorded = GetSavePath(test, $"{file}.json");
        return File.Exists(recorded) ? new TextAsset(test, File.ReadAllBytes(recorded)) : null;
    }

    private string GetSavePath(string? testName, string file) =>
        Path.Combine(SafeFile.PathOf(RootSaveDirectory, string.IsNullOrEmpty(testName) ? "noname" : testName), file);
}
