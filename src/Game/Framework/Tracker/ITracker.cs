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
