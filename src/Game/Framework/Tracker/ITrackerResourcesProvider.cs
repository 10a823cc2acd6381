namespace Orvat.Framework.Tracker;

/// <summary>Where recorded tests are written, and the tests that came with the program. What a test lacks is none.</summary>
public interface ITrackerResourcesProvider
{
    TextAsset? GetTrackData(string trackId);

    TextAsset? GetTrackLevelData(string trackId);

    TextAsset? GetTrackFieldData(string trackId);

    TextAsset? GetTrackGoalsData(string trackId);

    TextAsset? GetTrackStartedLevelSettingsData(string trackId);

    /// <summary>Holds a folder for each recorded test.</summary>
    string RootSaveDirectory { get; }

    string GetLevelSavePath(string? testName);

    string GetFieldStateSavePath(string? testName);

    string GetGoalsStateSavePath(string? testName);

    string GetStartedLevelSettingsSavePath(string? testName);

    string GetTrackSavePath(string? testName);

    /// <summary>The source of the test's class.</summary>
    string GetTestSavePath(string? testName);

    /// <summary>None when the program came without tests.</summary>
    string[]? GetTrackNames();
}
