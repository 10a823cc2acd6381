namespace Orvat.Framework.Gui.Impl;

/// <summary>Mends the safe area where a system forgets it after a full-screen advertisement. No desktop does.</summary>
public static class IOSSafeAreaFixer
{
    public static void ForceFixIfNeeded()
    {
    }
}
