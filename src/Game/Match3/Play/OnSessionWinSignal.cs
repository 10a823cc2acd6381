using Orvat.DeveVudodad.Match3;

namespace Orvat.HollinOfUsko.Match3.Impl;

/// <summary>A level is won.</summary>
public sealed record OnSessionWinSignal(ILevelSession Session);
