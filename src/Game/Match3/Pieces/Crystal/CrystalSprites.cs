namespace Orvat.HollinOfUsko.Match3.Impl;

/// <summary>The pictures of one crystal, which lie over each other.</summary>
public sealed class CrystalSprites
{
    [Authored] public SpriteRenderer CurrentColorCrystal = null!;
    [Authored] public SpriteRenderer PrevColorCrystal = null!;

    /// <summary>Seen at first, until it has faded.</summary>
    [Authored] public SpriteRenderer StartColorCrystal = null!;
}
