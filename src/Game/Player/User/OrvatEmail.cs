using System.Security.Cryptography;
using System.Text.RegularExpressions;

namespace Orvat.DeveVudodad.Nakama;

/// <summary>A login on the game's server: the user's id as an address that no mail reaches, and a password drawn by lot.</summary>
public readonly partial struct OrvatEmail
{
    private const string Domain = "@usko.invalid";
    private const string Letters = "ABCDEFGHIJKLMNOPQRSTUVWXYZabcdefghijklmnopqrstuvwxyz0123456789";
    private const int PasswordLength = 24;

    private readonly string? _email;
    private readonly string? _password;

    public OrvatEmail(string? email, string? password = null)
    {
        _email = string.IsNullOrWhiteSpace(email) ? "" : email;
        _password = string.IsNullOrWhiteSpace(password) ? "" : password;
    }

    public OrvatEmail(UserId userId) : this(UserIdToEmail(userId.Id), RandomNumberGenerator.GetString(Letters, PasswordLength))
    {
    }

    /// <summary>Belongs into the keychain, never into a log.</summary>
    public string Password => _password ?? "";

    public bool IsEmpty => string.IsNullOrWhiteSpace(_email);

    public bool IsValid => !IsEmpty && Pattern.IsMatch(_email!);

    [GeneratedRegex(@"\A[0-9a-fA-F]{8}(-[0-9a-fA-F]{4}){3}-[0-9a-fA-F]{12}@usko\.invalid\z")]
    private static partial Regex Pattern { get; }

    public static string UserIdToEmail(Guid userId) => $"{userId}{Domain}";

    /// <summary>All zeros if the address names nobody.</summary>
    public Guid ToUserId() => IsValid ? Guid.Parse(_email!.AsSpan(0, _email!.Length - Domain.Length)) : Guid.Empty;

    public override string ToString() => _email ?? "";
}
