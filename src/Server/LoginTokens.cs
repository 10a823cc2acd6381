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

    public LoginAnswer Issue(Account account, bool isNew) => new(isNew, Write(account, Login), Write(account, Renewal));

    public string? ReadLogin(string token) => Read(token, Login);

    public string? ReadRenewal(string token) => Read(token, Renewal);

    private string Write(Account account, string purpose)
    {
        var claims = new { uid = account.Id, usn = account.Username, exp = NeverExpires };
        var body = $"{Header}.{Encode(JsonSerializer.SerializeToUtf8Bytes(claims, ServerJson.Options))}";
        return $"{body}.{Encode(Sign(body, purpose))}";
    }

    private string? Read(string token, string purpose)
    {
        var end = token.LastIndexOf('.');
        if (end < 0 || !Base64Url.IsValid(token.AsSpan(end + 1))
            || !CryptographicOperations.FixedTimeEquals(Sign(token[..end], purpose), Base64Url.DecodeFromChars(token.AsSpan(end + 1))))
            return null;
        var claims = Base64Url.DecodeFromChars(token.AsSpan(0, end)[(Header.Length + 1)..]);
        return JsonDocument.Parse(claims).RootElement.GetProperty("uid").GetString();
    }

    private byte[] Sign(string body, string purpose) => HMACSHA256.HashData(signingKey, Encoding.UTF8.GetBytes($"{purpose} {body}"));

    private static string Encode(ReadOnlySpan<byte> bytes) => Base64Url.EncodeToString(bytes);
}

internal sealed record LoginAnswer(bool Created, string Token, string RefreshToken);
