namespace Orvat.Framework.Tracker.Impl;

/// <summary>The files of one recorded test, each read when somebody wants it.</summary>
public sealed class TrackerTestData(Func<string, TextAsset?> find)
{
    public const string Track = "track";
    public const string Level = "level";
    public const string Field = "field";
    public const string Goals = "goals";
    public const string StartedLevelSettings = "startedLevelSettings";

    public TextAsset? TrackData => find(Track);

    public TextAsset? LevelData => find(Level);

    public TextAsset? FieldData => find(Field);

    public TextAsset? GoalsData => find(Goals);

    public TextAsset? StartedLevelSettingsData => find(StartedLevelSettings);
}

/// <summary>The tests that came with the program: a folder of the content for each.</summary>
public static class TrackerTestDataContainer
{
    private const string Folder = "tracks";

    public static string[] Names =>
        [.. Engine.Assets.Entries.Select(entry => entry.Id.Split('/')).Where(path => path is [Folder, _, TrackerTestData.Track]).Select(path => path[1])];

    public static TextAsset? Find(string test, string file) => Engine.Assets.TryLoad<TextAsset>($"{Folder}/{test}/{file}", out var data) ? data : null;
}
