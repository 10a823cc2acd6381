namespace Orvat.HollinOfUsko.Match3.Impl;

/// <summary>A rocket that clears its row or column.</summary>
public sealed class UskoRocketBonus : UskoBombWithPattern;
