using System.Buffers.Text;
using System.Security.Cryptography;
using System.Text;
using System.Text.Json;

namespace Server;

/// <summary>Signed papers that say who somebody is. A login is renewed with another paper than the one that opens doors.</summary>
internal sealed class LoginTokens(byte[] signingKey)
{
    private const string Login = "login";
    private const string Renewal = "renewal";

    // Clients compare it with clocks of their own, which may be wrong by years. Larger numbers they read as 0.
    private const long NeverExpires = int.MaxValue;

    private static readonly string Header = Encode("""{"alg":"HS256","typ":"JWT"}"""u8);

    /// <param name="way">What the login came by, as <see cref="Accounts.MarkOf(string, Credentials)"/> names it.</param>
    public LoginAnswer Issue(Account account, string? way, bool isNew) => new(isNew, Write(account, way, Login), Write(account, way, Renewal));

    public LoginClaims? ReadLogin(string token) => Read(token, Login);

    public LoginClaims? ReadRenewal(string token) => Read(token, Renewal);

    private string Write(Account account, string? way, string purpose)
    {
        var claims = new LoginClaims(account.Id, account.Username, NeverExpires, way);
        var body = $"{Header}.{Encode(JsonSerializer.SerializeToUtf8Bytes(claims, ServerJson.Options))}";
        return $"{body}.{Encode(Sign(body, purpose))}";
    }

    private LoginClaims? Read(string token, string purpose)
    {
        var end = token.LastIndexOf('.');
        if (end < 0 || !Base64Url.IsValid(token.AsSpan(end + 1))
            || !CryptographicOperations.FixedTimeEquals(Sign(token[..end], purpose), Base64Url.DecodeFromChars(token.AsSpan(end + 1))))
            return null;
        return JsonSerializer.Deserialize<LoginClaims>(Base64Url.DecodeFromChars(token.AsSpan(0, end)[(Header.Length + 1)..]), ServerJson.Options);
    }

    private byte[] Sign(string body, string purpose) => HMACSHA256.HashData(signingKey, Encoding.UTF8.GetBytes($"{purpose} {body}"));

    private static string Encode(ReadOnlySpan<byte> bytes) => Base64Url.EncodeToString(bytes);
}

internal sealed record LoginClaims(string Uid, string Usn, long Exp, string? Way);

internal sealed record LoginAnswer(bool Created, string Token, string RefreshToken);
