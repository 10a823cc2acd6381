using System.Security.Cryptography;
using System.Text.Json;
using System.Text.Json.Serialization;

namespace Server;

/// <summary>What opens an account: in the file it stands enciphered.</summary>
internal sealed record Secret(string Text)
{
    public static implicit operator Secret?(string? text) => text is null ? null : new Secret(text);
}

/// <summary>Makes a text unreadable for whoever looks into the server's file, and readable again.</summary>
public interface IServerCipher
{
    string Encrypt(string text);

    /// <exception cref="CryptographicException">It was enciphered elsewhere.</exception>
    string Decrypt(string text);
}

/// <summary>Files from before there was a cipher hold the plain texts.</summary>
internal sealed class SecretConverter(IServerCipher? cipher) : JsonConverter<Secret>
{
    private const string Mark = "enciphered:";

    public override Secret Read(ref Utf8JsonReader reader, Type type, JsonSerializerOptions options)
    {
        var text = reader.GetString()!;
        if (!text.StartsWith(Mark, StringComparison.Ordinal))
            return new Secret(text);
        return new Secret(cipher?.Decrypt(text[Mark.Length..]) ?? throw new JsonException("The file belongs to a server with a cipher."));
    }

    public override void Write(Utf8JsonWriter writer, Secret value, JsonSerializerOptions options) =>
        writer.WriteStringValue(cipher is null ? value.Text : Mark + cipher.Encrypt(value.Text));
}
