namespace Orvat.Framework;

/// <summary>Where the game may send something, or take something from.</summary>
public static class SafeAddress
{
    /// <summary>An address that others could listen in to is logged, and must not be used.</summary>
    public static bool IsSafe(string address, string tag)
    {
        if (WebTransfer.IsSafe(address))
            return true;
        Log.Warning($"{tag} {address} is not used: an address begins with https, or is this computer's");
        return false;
    }
}
