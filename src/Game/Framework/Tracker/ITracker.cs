using System.Collections;

namespace Orvat.Framework.Tracker;

/// <summary>Records what the player does, and plays it again.</summary>
public interface ITracker : IModule
{
    bool IsPlaying { get; }

    void RegisterEvent(SceneObject? target, IBehavioralEvent e);

    /// <summary>Names the object by the path at which a later run finds it.</summary>
    void RegisterEvent(string? pathToTargetInHierarchy, IBehavioralEvent e);

    ITrack? StartRecord(string? name);

    bool TryStopAndSaveCurrentRecord();

    void Play(ITrack? track, Action? complete);

    ITrack? LoadTrackById(string trackId);

    ITrack? LoadTrackByPath(string path);
}

/// <summary>A recording that can be played.</summary>
public interface ITrack
{
    IEnumerator Play();

    /// <summary>As above, with a container that serves the events.</summary>
    IEnumerator Play(Container? container);
}

/// <summary>Something the player did, which can be done again.</summary>
public interface IBehavioralEvent
{
    /// <summary>The steps of a routine that repeats it on the object that it happened on, if that is there.</summary>
    IEnumerator Emulate(SceneObject? target);
}

/// <summary>What a recorded test looks at.</summary>
public enum TrackType
{
    M3Logic = 0,
    M3Performance = 1,
    M3Analytics = 2,
    M3GoalsCount = 3,
    M3LevelSettings = 4,
}

/// <summary>Marks the method of a recorded test that tells where its source lies.</summary>
[AttributeUsage(AttributeTargets.Method)]
public sealed class TrackerTestPathAttribute : Attribute;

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
