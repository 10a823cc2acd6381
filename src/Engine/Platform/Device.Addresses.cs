using System.ComponentModel;
using System.Diagnostics;

namespace Engine;

public static partial class Device
{
    /// <summary>Hands an address to the system's own program for it, and answers whether there was one. A test may put itself here.</summary>
    public static Func<Uri, bool> AddressOpener { get; set; } = OpenBySystem;

    /// <summary>
    /// Opens a page in the player's browser, or a letter in their mail program. If that can't be, the address is in the clipboard, and whoever asked
    /// says so. Anything but "https" and "mailto" could start a program, and is never opened.
    /// </summary>
    public static bool OpenAddress(string address)
    {
        if (Uri.TryCreate(address, UriKind.Absolute, out var uri) && (uri.Scheme == Uri.UriSchemeHttps || uri.Scheme == Uri.UriSchemeMailto))
        {
            if (AddressOpener(uri))
                return true;
        }
        else
        {
            Log.Error($"No address to open: {address}");
        }
        Clipboard = address;
        return false;
    }

    /// <summary>Shows a folder in the player's file manager. If that can't be, its path is in the clipboard.</summary>
    public static bool OpenFolder(string path)
    {
        if (Directory.Exists(path) && AddressOpener(new Uri(path)))
            return true;
        Clipboard = path;
        return false;
    }

    private static bool OpenBySystem(Uri address)
    {
        try
        {
            using var program = Process.Start(new ProcessStartInfo(address.AbsoluteUri) { UseShellExecute = true });
            return true;
        }
        catch (Exception exception) when (exception is Win32Exception or PlatformNotSupportedException)
        {
            Log.Warning($"The system opens no addresses: {exception.Message}");
            return false;
        }
    }
}
