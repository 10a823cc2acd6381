using System.Runtime.CompilerServices;
using System.Security.Cryptography;
using System.Text;
using Engine.Injection;

namespace Engine;

/// <summary>
/// Passwords and tokens by name, enciphered, one file each. The cipher's own password lies in a file that only the player's account can read,
/// so what leaks from the data folder alone tells nothing. Errors are logged, and an unreadable value counts as missing.
/// </summary>
public static class Keychain
{
    private const string Letters = "ABCDEFGHIJKLMNOPQRSTUVWXYZabcdefghijklmnopqrstuvwxyz0123456789";
    private const int PasswordLength = 20;

    /// <summary>Damaged bytes seldom fail to be deciphered, but what comes out is no text.</summary>
    private static readonly UTF8Encoding StrictUtf8 = new(encoderShouldEmitUTF8Identifier: false, throwOnInvalidBytes: true);

    private static Crypto? _crypto;

    private static Crypto Cipher => _crypto ??= ReadSettings();

    /// <summary>Two lines, password and salt. Drawn by lot when there are none.</summary>
    private static string SettingsPath => Path.Combine(Folders.Root, "keychain-settings");

    public static string GetValue(string key)
    {
        try
        {
            var path = PathOf(key);
            return File.Exists(path) ? StrictUtf8.GetString(Cipher.Decrypt(File.ReadAllBytes(path))) : "";
        }
        catch (Exception exception)
        {
            Log.Exception(exception);
            return "";
        }
    }

    public static void SetValue(string key, string value) =>
        Guarded.Run(() => SafeFile.WriteAllBytes(PathOf(key), Cipher.Encrypt(Encoding.UTF8.GetBytes(value)), isPrivate: true));

    public static void DeleteValue(string key) => Guarded.Run(() => File.Delete(PathOf(key)));

    /// <summary>For secrets that must stand in a file of another kind.</summary>
    public static string Encipher(string text) => Convert.ToBase64String(Cipher.Encrypt(Encoding.UTF8.GetBytes(text)));

    /// <exception cref="CryptographicException">The keychain was another one, or the text is damaged.</exception>
    public static string Decipher(string text) => Encoding.UTF8.GetString(Cipher.Decrypt(Convert.FromBase64String(text)));

    private static string PathOf(string key) => SafeFile.PathOf(Folders.PersistentData, $"keychain-{key}.dat");

    private static Crypto ReadSettings()
    {
        if (File.Exists(SettingsPath) && File.ReadAllLines(SettingsPath) is [var knownPassword, { Length: Crypto.SaltLength } knownSalt, ..])
            return new Crypto(knownPassword, knownSalt);
        var password = RandomNumberGenerator.GetString(Letters, PasswordLength);
        var salt = RandomNumberGenerator.GetString(Letters, Crypto.SaltLength);
        SafeFile.WriteAllBytes(SettingsPath, Encoding.ASCII.GetBytes($"{password}\n{salt}\n"), isPrivate: true);
        return new Crypto(password, salt);
    }

    [ModuleInitializer]
    internal static void Register() => RunOnce.BeforeFirstScene(() => _crypto = null);
}
