using System.Security.Cryptography;

namespace Server;

/// <summary>Passwords are kept as what only they lead to. That takes a while on purpose, so it is never done while others wait.</summary>
internal static class Passwords
{
    private const int SaltLength = 16;
    private const int HashLength = 32;
    private const int HashRounds = 100_000;

    public static byte[] NewSalt() => RandomNumberGenerator.GetBytes(SaltLength);

    public static byte[] SaltOf(string hash) => Convert.FromBase64String(hash)[..SaltLength];

    public static string HashOf(string password, byte[] salt) =>
        Convert.ToBase64String([.. salt, .. Rfc2898DeriveBytes.Pbkdf2(password, salt, HashRounds, HashAlgorithmName.SHA256, HashLength)]);

    public static bool AreSame(string hash, string? other) =>
        other is not null && CryptographicOperations.FixedTimeEquals(Convert.FromBase64String(hash), Convert.FromBase64String(other));
}
