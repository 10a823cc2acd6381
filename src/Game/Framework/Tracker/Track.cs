using System.Collections;
using Newtonsoft.Json;

namespace Orvat.Framework.Tracker.Impl;

/// <summary>What the player did from some moment on, and where chance stood then.</summary>
[JsonObject(MemberSerialization.OptIn)]
public sealed class Track : ITrack
{
    [JsonProperty] private readonly List<Trace> _track = [];
    [JsonProperty] private readonly RandomState _randomState = Randomness.State;
    private double _lastRegistrationTime = GameTime.Scaled.Now;

    public IReadOnlyList<Trace> Traces => _track;

    public void Register(string? targetPath, IBehavioralEvent what)
    {
        var now = GameTime.Scaled.Now;
        _track.Add(new Trace((float)(now - _lastRegistrationTime), targetPath, what));
        _lastRegistrationTime = now;
    }

    public IEnumerator Play() => Play(null);

    public IEnumerator Play(Container? container)
    {
        Randomness.State = _randomState;
        foreach (var trace in _track)
        {
            if (trace.Delay > 0)
                yield return new WaitSeconds(trace.Delay);
            container?.Inject(trace.Event);
            yield return trace.Event.Emulate(string.IsNullOrEmpty(trace.TargetPath) ? null : Engine.Scenes.FindActive(trace.TargetPath));
        }
        yield return null;
    }
}
