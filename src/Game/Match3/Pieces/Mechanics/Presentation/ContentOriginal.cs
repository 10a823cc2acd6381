using Orvat.DeveVudodad.Match3.Impl.Core;

namespace Orvat.HollinOfUsko.Match3.Impl;

/// <summary>Names the template of a live content.</summary>
public record struct ContentOriginal(ILiveContent? Original);
