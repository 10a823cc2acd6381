namespace Orvat.HollinOfUsko.Match3.Impl;

/// <summary>The colours that a crystal goes through: each stays for the delay and then gives way to the next.</summary>
public struct CrystalChangeColorData()
{
    [Authored] public CrystalSprites CrystalSprites = new();
    [Authored] public Sprite[] ColorCrystalSprites = [];
    [Authored] public Sprite[] MegaColorCrystalSprites = [];
    [Authored] public float CrystalChangeDelay = 0;
    [Authored] public float CrystalChangeDuration = 0;
}

/// <summary>The pictures of one crystal, which lie over each other.</summary>
public sealed class CrystalSprites
{
    [Authored] public SpriteRenderer CurrentColorCrystal = null!;
    [Authored] public SpriteRenderer PrevColorCrystal = null!;

    /// <summary>Seen at first, until it has faded.</summary>
    [Authored] public SpriteRenderer StartColorCrystal = null!;
}
