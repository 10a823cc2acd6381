namespace Orvat.Framework.Tracker.Impl;

/// <summary>A test that came with the program has the same files as a recorded one, in a folder of the content, and comes before one of the same name.</summary>
public sealed class TrackerResourcesProvider : ITrackerResourcesProvider
{
    private const string ContentFolder = "tracks";
    private const string Track = "track";
    private const string Level = "level";
    private const string Field = "field";
    private const string Goals = "goals";
    private const string StartedLevelSettings = "startedLevelSettings";

    public string RootSaveDirectory => Path.Combine(Folders.PersistentData, "m3_tracks");

    public TextAsset? GetTrackData(string trackId) => Find(trackId, Track);

    public TextAsset? GetTrackLevelData(string trackId) => Find(trackId, Level);

    public TextAsset? GetTrackFieldData(string trackId) => Find(trackId, Field);

    public TextAsset? GetTrackGoalsData(string trackId) => Find(trackId, Goals);

    public TextAsset? GetTrackStartedLevelSettingsData(string trackId) => Find(trackId, StartedLevelSettings);

    public string GetLevelSavePath(string? testName) => GetSavePath(testName, $"{Level}.json");

    public string GetFieldStateSavePath(string? testName) => GetSavePath(testName, $"{Field}.json");

    public string GetGoalsStateSavePath(string? testName) => GetSavePath(testName, $"{Goals}.json");

    public string GetStartedLevelSettingsSavePath(string? testName) => GetSavePath(testName, $"{StartedLevelSettings}.json");

    public string GetTrackSavePath(string? testName) => GetSavePath(testName, $"{Track}.json");

    public string GetTestSavePath(string? testName) => GetSavePath(testName, $"{testName}.cs");

    public string[]? GetTrackNames()
    {
        var names = Engine.Assets.Entries.Select(entry => entry.Id.Split('/'))
            .Where(path => path is [ContentFolder, _, Track]).Select(path => path[1]).ToArray();
        return names.Length > 0 ? names : null;
    }

    private TextAsset? Find(string test, string file)
    {
        if (Engine.Assets.TryLoad<TextAsset>($"{ContentFolder}/{test}/{file}", out var data))
            return data;
        var recorded = GetSavePath(test, $"{file}.json");
        return File.Exists(recorded) ? new TextAsset(test, File.ReadAllBytes(recorded)) : null;
    }

    private string GetSavePath(string? testName, string file) =>
        Path.Combine(SafeFile.PathOf(RootSaveDirectory, string.IsNullOrEmpty(testName) ? "noname" : testName), file);
}
