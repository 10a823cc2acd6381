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
