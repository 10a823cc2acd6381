namespace Orvat.Framework;

/// <summary>Where the game may send something, or take something from.</summary>
public static class SafeAddress
{
    /// <summary>On its way nobody else may read or change it. Any other address is logged, and must not be used.</summary>
    public static bool IsSafe(string address, string tag)
    {
        if (Uri.TryCreate(address, UriKind.Absolute, out var uri) && (uri.Scheme == Uri.UriSchemeHttps || (uri.Scheme == Uri.UriSchemeHttp && uri.IsLoopback)))
            return true;
        Log.Warning($"{tag} {address} is not used: an address begins with https, or is this computer's");
        return false;
    }
}
