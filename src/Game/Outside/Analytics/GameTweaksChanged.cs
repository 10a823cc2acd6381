using Newtonsoft.Json;
using Orvat.Framework.Analytics;

namespace Orvat.HollinOfUsko.Analytics;

/// <summary>What makes the game another one for some time: the pass, and the events that run.</summary>
public sealed record Tweaks(string GoldenPass, string BpProgress, string Actions)
{
    /// <summary>The same for ever, because the save keeps those that were told.</summary>
    public string GetHash() => ConverterToHexHash.ToHexHash(TextHash.Of(JsonConvert.SerializeObject(this)));
}

[Event("game_tweaks_changed", Firebase = "hash golden_pass bp_progress actions")]
public sealed record GameTweaksChanged(string Hash, string GoldenPass, string BpProgress, string Actions) : EventData;
