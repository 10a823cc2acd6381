/*
 * Fulfils ITracker with empty methods and fixed answers: nothing plays, no track is found and no
 * record starts or is saved. Play ignores its complete callback, so nothing may wait for it.
 */
namespace Orvat.Framework.Tracker;

/// <summary>Records nothing.</summary>
public sealed class MockTracker : ITracker
{
    public bool IsPlaying => false;

    public void RegisterEvent(SceneObject? target, IBehavioralEvent e)
    {
    }

    public void RegisterEvent(string? pathToTargetInHierarchy, IBehavioralEvent e)
    {
    }

    public ITrack? StartRecord(string? name) => null;

    public bool TryStopAndSaveCurrentRecord() => false;

    public void Play(ITrack track, Action? complete)
    {
    }

    public ITrack? LoadTrackById(string trackId) => null;

    public ITrack? LoadTrackByPath(string path) => null;
}
