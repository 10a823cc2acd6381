namespace Orvat.HollinOfUsko.Match3.Impl;

/// <summary>Something that the player loses with the level.</summary>
public readonly record struct ProgressLostData(Sprite? Sprite, string Text, ProgressLostStep Step, ProgressLostType LostType);
