/*
 * Finds, creates, links and deletes accounts that are reached by device, custom id or email. With
 * an email the caller first gets SaltFor, hashes the password with it and puts the result into the
 * credentials; only then may LogIn or Link follow. Both lists belong to the caller and are changed
 * in place. Nothing here takes a lock, so calls must come one at a time.
 */
using System.Security.Cryptography;
using System.Text;

namespace Server;

/// <summary>Who has an account, and the ways into it.</summary>
/// <param name="deleted">The marks of ways that led into accounts which were deleted.</param>
internal sealed class Accounts(List<Account> accounts, List<string> deleted, Func<Guid> newId)
{
    /// <summary>
    /// Add refuses a new device beyond this; one that is already linked is still accepted.
    /// </summary>
    private const int MostDevices = 100;
    private const int FreeTries = 5;

    private static readonly TimeSpan PauseAfterTries = TimeSpan.FromMinutes(1);

    /// <summary>
    /// Wrong passwords in a row for each address, in any spelling of upper and lower case. They are
    /// kept in memory only, so a restart forgets them.
    /// </summary>
    private readonly Dictionary<string, (int Count, DateTimeOffset Last)> _failures = new(StringComparer.OrdinalIgnoreCase);

    public Account? Find(string? id) => accounts.Find(account => account.Id == id);

    /// <summary>What the address' password is to be hashed with before <see cref="LogIn"/> or <see cref="Link"/> gets it.</summary>
    public byte[] SaltFor(Credentials credentials, DateTimeOffset now)
    {
        Check("email", credentials);
        // After a fifth wrong password at 12:00:00 tries are refused until 12:01:00. The count
        // isn't reset by waiting, so a sixth wrong one starts the next minute at once. If the
        // clock was set back, now lies before the last failure and nobody is held up.
        if (_failures.TryGetValue(credentials.Email!, out var failures) && failures.Count >= FreeTries && now >= failures.Last && now - failures.Last < PauseAfterTries)
            throw Refusal.TooMuch("Too many wrong passwords. Try again in a minute.");
        // A known address needs its old salt, or the hashes could never match. Otherwise a new
        // salt serves the hash that is about to be stored.
        return FindBy("email", credentials)?.PasswordHash is { } known ? Passwords.SaltOf(known) : Passwords.NewSalt();
    }

    /// <summary>Finds who comes this way, or makes an account for them.</summary>
    public (Account Account, bool IsNew) LogIn(string way, Credentials credentials, bool mayCreate, string? username, DateTimeOffset now)
    {
        Check(way, credentials);
        // Known accounts come before the marks of deleted ones, so a way that was since linked to
        // another account opens that one.
        if (FindBy(way, credentials) is { } known)
        {
            if (way == "email")
                CheckPassword(known, credentials, now);
            return (known, false);
        }
        if (!mayCreate)
            throw Refusal.NotFound("User account not found.");
        // Or the game of whoever was deleted would come back with its next save.
        if (deleted.Contains(MarkOf(way, credentials.Id ?? Plain(credentials.Email!))))
            throw Refusal.Gone("The account was deleted.");
        var account = new Account
        {
            Id = newId().ToString(),
            Username = string.IsNullOrEmpty(username) ? $"Player#{RandomNumberGenerator.GetInt32(1_000_000, 10_000_000)}" : username,
            Created = now,
        };
        // Comes before the list is changed: if it throws, no account without a way in is left
        // behind.
        Add(account, way, credentials);
        accounts.Add(account);
        return (account, true);
    }

    public bool Delete(string id)
    {
        if (Find(id) is not { } account)
            return false;
        accounts.Remove(account);
        // Only marks are kept, not the ids themselves. They must be built just as LogIn builds
        // them, with the address in lower case, or it wouldn't recognize them.
        deleted.AddRange(account.DeviceIds.Select(device => MarkOf("device", device.Text)));
        if (account.Email is { } email)
            deleted.Add(MarkOf("email", Plain(email.Text)));
        if (account.CustomId is { } code)
            deleted.Add(MarkOf("custom", code.Text));
        return true;
    }

    public void Link(Account account, string way, Credentials credentials)
    {
        Check(way, credentials);
        // Linking what the account already has is allowed; with an email this replaces the
        // password.
        if (FindBy(way, credentials) is { } owner && owner != account)
            throw Refusal.Taken("It belongs to another account.");
        Add(account, way, credentials);
    }

    public static void Unlink(Account account, string way, Credentials credentials)
    {
        switch (way)
        {
            case "device":
                // An id that isn't linked removes nothing and is no error.
                account.DeviceIds.RemoveAll(id => id.Text == credentials.Id);
                break;
            case "email":
                account.Email = null;
                // The password goes with its address, as it can't be used without one.
                account.PasswordHash = null;
                break;
            case "custom":
                account.CustomId = null;
                break;
            default:
                throw UnknownWay(way);
        }
    }

    /// <summary>Stands in a login for the way it came by, and tells nobody which that was.</summary>
    public static string MarkOf(string way, Credentials credentials) => way == "email" ? way : MarkOf(way, credentials.Id!);

    /// <summary>Logins end with the way they came by. A new password leaves them alone, and so do logins from before they were marked.</summary>
    public static bool IsOpen(Account account, string? mark) => mark switch
    {
        null => true,
        "email" => account.Email is not null,
        _ => account.DeviceIds.Exists(id => MarkOf("device", id.Text) == mark) || account.CustomId is { } code && MarkOf("custom", code.Text) == mark,
    };

    /// <summary>
    /// The way is part of the hashed text, so the same id as device and as custom id gives
    /// different marks. The mark is the first 16 hex digits, 8 bytes of the hash. Marks of deleted
    /// accounts are kept in this form and would no longer match if it changed.
    /// </summary>
    private static string MarkOf(string way, string id) => Convert.ToHexStringLower(SHA256.HashData(Encoding.UTF8.GetBytes($"{way} {id}")))[..16];

    private static string Plain(string email) => email.ToLowerInvariant();

    private static Refusal UnknownWay(string way) => Refusal.Invalid($"This server knows nobody by {way}.");

    // The lengths are those that other servers of this kind ask for.
    private static void Check(string way, Credentials credentials)
    {
        // Null fails these patterns like a wrong length does, so after Check the others may rely
        // on the id, or on address and password, being there.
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

    private void CheckPassword(Account account, Credentials credentials, DateTimeOffset now)
    {
        // Needs PasswordHash to be set already, made with the salt from SaltFor. Success clears
        // the failures for the address.
        if (Passwords.AreSame(credentials.PasswordHash!, account.PasswordHash))
        {
            _failures.Remove(credentials.Email!);
            return;
        }
        _failures[credentials.Email!] = (_failures.GetValueOrDefault(credentials.Email!).Count + 1, now);
        throw Refusal.NotSignedIn("Invalid credentials.");
    }

    /// <summary>
    /// Null equals null here, so without Check before it, empty credentials would match the first
    /// account that lacks this way. Ids are compared exactly, addresses regardless of case.
    /// </summary>
    private Account? FindBy(string way, Credentials credentials) => accounts.Find(account => way switch
    {
        "device" => account.DeviceIds.Exists(id => id.Text == credentials.Id),
        "custom" => account.CustomId?.Text == credentials.Id,
        _ => string.Equals(account.Email?.Text, credentials.Email, StringComparison.OrdinalIgnoreCase),
    });

    private static void Add(Account account, string way, Credentials credentials)
    {
        // A device joins those already there, while a custom id or an email replaces the former
        // one. A device that is linked already matches no case, and nothing happens.
        switch (way)
        {
            case "device" when !account.DeviceIds.Exists(id => id.Text == credentials.Id):
                if (account.DeviceIds.Count >= MostDevices)
                    throw Refusal.TooMuch("The account has too many devices.");
                account.DeviceIds.Add(credentials.Id!);
                break;
            case "custom":
                account.CustomId = credentials.Id;
                break;
            case "email":
                account.Email = credentials.Email;
                account.PasswordHash = credentials.PasswordHash;
                break;
        }
    }
}

/// <summary>The hash is the server's own work: nobody can send it.</summary>
internal sealed record Credentials(string? Id = null, string? Email = null, string? Password = null)
{
    /// <summary>
    /// Ignored in JSON both ways, so it stays null until the server's code fills it in.
    /// </summary>
    [System.Text.Json.Serialization.JsonIgnore]
    public string? PasswordHash { get; init; }
}
