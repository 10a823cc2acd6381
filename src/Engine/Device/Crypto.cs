using System.Security.Cryptography;
using System.Text;

namespace Engine;

/// <summary>Enciphers small values with a key made from a password. The same value always gives the same bytes.</summary>
public sealed class Crypto
{
    public const int SaltLength = 20;

    private const int Iterations = 1000;
    private const int KeyBytes = 32;
    private const int BlockBytes = 16;

    private readonly byte[] _key;
    private readonly byte[] _iv;

    public Crypto(string password, string salt)
    {
        if (salt.Length != SaltLength)
            throw new ArgumentException($"Invalid salt length. Must be {SaltLength}");
        var material = Rfc2898DeriveBytes.Pbkdf2(password, Encoding.ASCII.GetBytes(salt), Iterations, HashAlgorithmName.SHA1, KeyBytes + BlockBytes);
        _key = material[..KeyBytes];
        _iv = material[KeyBytes..];
    }

    /// <summary>Brings up the system's ciphers, which takes a while the first time: call it on a thread that has time.</summary>
    public static void Prepare() => new Crypto("", new string(' ', SaltLength)).Encrypt([]);

    public byte[] Encrypt(byte[] bytes)
    {
        using var aes = Cipher();
        return aes.EncryptCbc(bytes, _iv);
    }

    /// <summary>Bytes of another key, or damaged ones, are a <see cref="CryptographicException"/>.</summary>
    public byte[] Decrypt(byte[] bytes)
    {
        using var aes = Cipher();
        return aes.DecryptCbc(bytes, _iv);
    }

    private Aes Cipher()
    {
        var aes = Aes.Create();
        aes.Key = _key;
        return aes;
    }
}
