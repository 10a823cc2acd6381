using System.Collections;

namespace Orvat.Framework.Tracker.Impl;

/// <summary>Writes recordings into the folder of their test.</summary>
public sealed class TrackerModule(ITrackerResourcesProvider resourcesProvider) : ITracker
{
    private Track? _record;
    private string? _recordName;

    public bool IsPlaying { get; private set; }

    public void RegisterEvent(SceneObject? target, IBehavioralEvent e) => RegisterEvent(target?.Path, e);

    public void RegisterEvent(string? pathToTargetInHierarchy, IBehavioralEvent e)
    {
        if (!IsPlaying)
            _record?.Register(pathToTargetInHierarchy, e);
    }

    public ITrack? StartRecord(string? name)
    {
        if (_record is not null)
        {
            Log.Error("Another track is already being recorded!");
            return null;
        }
        _recordName = name;
        return _record = new Track();
    }

    public bool TryStopAndSaveCurrentRecord()
    {
        if (_record is null)
        {
            Log.Error("Can't find active track!");
            return false;
        }
        _record.Register(null, new FinalTrackEvent());
        SaveTrack(resourcesProvider.GetTrackSavePath(_recordName), _record);
        _record = null;
        _recordName = null;
        return true;
    }

    public void Play(ITrack? track, Action? complete)
    {
        if (IsPlaying)
            // Its first letter is Cyrillic: log filters know the text as it is.
            Log.Error("\u0421an not play two tracks at the same time!");
        else if (track is not Track)
            Log.Error($"Unable to play track {track}!");
        else
            Routine.Start(PlayToEnd(track, complete));
    }

    public ITrack? LoadTrackById(string trackId) =>
        resourcesProvider.GetTrackData(trackId) is { } data ? TypedJson.Read<ITrack>(data.Text) : null;

    public ITrack? LoadTrackByPath(string path) => TypedJson.Read<ITrack>(File.ReadAllText(path));

    /// <summary>The folder must be there.</summary>
    public void SaveTrack(string path, ITrack track) => SafeFile.WriteAllText(path, TypedJson.Write(track));

    private IEnumerator PlayToEnd(ITrack track, Action? complete)
    {
        IsPlaying = true;
        try
        {
            yield return track.Play();
        }
        finally
        {
            // Also after an event that failed, or no track could be played again.
            IsPlaying = false;
        }
        complete?.Invoke();
    }
}
