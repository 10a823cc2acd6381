namespace Orvat.HollinOfUsko.Match3.Impl;

/// <summary>The player was asked whether to leave a running level, and has answered.</summary>
public sealed record OnLevelExitDlgSignal : LevelDlgSignal;
