using System.Security.Cryptography;

namespace Server;

/// <summary>Who has an account, and the ways into it.</summary>
internal sealed class Accounts(List<Account> accounts)
{
    private const int SaltLength = 16;
    private const int HashLength = 32;
    private const int HashRounds = 100_000;

    public Account? Find(string? id) => accounts.Find(account => account.Id == id);

    /// <summary>Finds who comes this way, or makes an account for them.</summary>
    public (Account Account, bool IsNew) LogIn(string way, Credentials credentials, bool mayCreate, string? username, DateTimeOffset now)
    {
        Check(way, credentials);
        if (FindBy(way, credentials) is { } known)
        {
            return way != "email" || IsPassword(credentials.Password!, known.PasswordHash)
                ? (known, false)
                : throw Refusal.NotSignedIn("Invalid credentials.");
        }
        if (!mayCreate)
            throw Refusal.NotFound("User account not found.");
        var account = new Account
        {
            Id = Guid.NewGuid().ToString(),
            Username = string.IsNullOrEmpty(username) ? $"Player#{RandomNumberGenerator.GetInt32(1_000_000, 10_000_000)}" : username,
            Created = now,
        };
        Add(account, way, credentials);
        accounts.Add(account);
        return (account, true);
    }

    public void Link(Account account, string way, Credentials credentials)
    {
        Check(way, credentials);
        if (FindBy(way, credentials) is { } owner && owner != account)
            throw Refusal.Taken("It belongs to another account.");
        Add(account, way, credentials);
    }

    public static void Unlink(Account account, string way, Credentials credentials)
    {
        switch (way)
        {
            case "device":
                account.DeviceIds.Remove(credentials.Id ?? "");
                break;
            case "email":
                account.Email = account.PasswordHash = null;
                break;
            case "custom":
                account.CustomId = null;
                break;
            default:
                throw UnknownWay(way);
        }
    }

    private static Refusal UnknownWay(string way) => Refusal.Invalid($"This server knows nobody by {way}.");

    // The lengths are those that other servers of this kind ask for.
    private static void Check(string way, Credentials credentials)
    {
        var isWhole = way switch
        {
            "device" => credentials.Id is { Length: >= 10 and <= 128 },
            "custom" => credentials.Id is { Length: >= 6 and <= 128 },
            "email" => credentials.Email is { Length: >= 10 and <= 255 } email && email.Contains('@') && credentials.Password is { Length: >= 8 and <= 255 },
            _ => throw UnknownWay(way),
        };
        if (!isWhole)
            throw Refusal.Invalid("The id, or the address and its password, is missing, too short or too long.");
    }

    private Account? FindBy(string way, Credentials credentials) => accounts.Find(account => way switch
    {
        "device" => account.DeviceIds.Contains(credentials.Id!),
        "custom" => account.CustomId == credentials.Id,
        _ => string.Equals(account.Email, credentials.Email, StringComparison.OrdinalIgnoreCase),
    });

    private static void Add(Account account, string way, Credentials credentials)
    {
        switch (way)
        {
            case "device" when !account.DeviceIds.Contains(credentials.Id!):
                account.DeviceIds.Add(credentials.Id!);
                break;
            case "custom":
                account.CustomId = credentials.Id;
                break;
            case "email":
                account.Email = credentials.Email;
                account.PasswordHash = HashOf(credentials.Password!, RandomNumberGenerator.GetBytes(SaltLength));
                break;
        }
    }

    private static string HashOf(string password, byte[] salt) =>
        Convert.ToBase64String([.. salt, .. Rfc2898DeriveBytes.Pbkdf2(password, salt, HashRounds, HashAlgorithmName.SHA256, HashLength)]);

    private static bool IsPassword(string password, string? hash) =>
        hash is not null
        && CryptographicOperations.FixedTimeEquals(
            Convert.FromBase64String(hash), Convert.FromBase64String(HashOf(password, Convert.FromBase64String(hash)[..SaltLength])));
}

internal sealed record Credentials(string? Id, string? Email, string? Password);
