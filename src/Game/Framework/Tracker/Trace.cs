using Newtonsoft.Json;

namespace Orvat.Framework.Tracker.Impl;

/// <summary>One thing the player did: how long after the last one, and on which object.</summary>
[JsonObject(MemberSerialization.OptIn)]
public sealed class Trace
{
    [JsonProperty] private readonly float _delay;
    [JsonProperty] private readonly string? _targetPath;
    [JsonProperty] private readonly IBehavioralEvent _event = null!;

    public Trace(float delay, string? targetPath, IBehavioralEvent what) => (_delay, _targetPath, _event) = (delay, targetPath, what);

    [JsonConstructor]
    private Trace()
    {
    }

    public float Delay => _delay;

    public string? TargetPath => _targetPath;

    public IBehavioralEvent Event => _event;

    public override string ToString() => $"{nameof(Trace)} [{Delay}] ({TargetPath} : {Event})";
}
