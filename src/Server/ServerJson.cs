using System.Text.Encodings.Web;
using System.Text.Json;
using System.Text.Json.Serialization;

namespace Server;

/// <summary>How names and numbers are written here: snake_case, and numbers may come as texts.</summary>
public static class ServerJson
{
    internal static JsonSerializerOptions Options { get; } = new()
    {
        PropertyNamingPolicy = JsonNamingPolicy.SnakeCaseLower,
        NumberHandling = JsonNumberHandling.AllowReadingFromString,
        DefaultIgnoreCondition = JsonIgnoreCondition.WhenWritingNull,
        Encoder = JavaScriptEncoder.UnsafeRelaxedJsonEscaping,
        Converters = { new JsonStringEnumConverter(JsonNamingPolicy.SnakeCaseLower) },
    };

    /// <summary>What strangers send must hold all that the server works with.</summary>
    private static readonly JsonSerializerOptions RequestOptions = new(Options) { RespectNullableAnnotations = true, RespectRequiredConstructorParameters = true };

    /// <summary>A key of the server's content that nobody reads is misspelt.</summary>
    private static readonly JsonSerializerOptions ContentOptions = new(Options) { UnmappedMemberHandling = JsonUnmappedMemberHandling.Disallow };

    /// <summary>Reads a file of the server's content.</summary>
    public static T ReadContent<T>(string json) => JsonSerializer.Deserialize<T>(json, ContentOptions) ?? throw new JsonException("The file says null");

    internal static T Read<T>(string? json)
    {
        try
        {
            return JsonSerializer.Deserialize<T>(json ?? "", RequestOptions) ?? throw Refusal.Invalid("The request is empty.");
        }
        catch (Exception exception) when (IsFaultOfText(exception))
        {
            throw RefuseText(exception);
        }
    }

    /// <summary>An object whose members are the sender's affair, as others will get it.</summary>
    internal static string ReadObject(string json)
    {
        var members = Read<Dictionary<string, JsonElement>>(json);
        try
        {
            return Write(members);
        }
        catch (Exception exception) when (IsFaultOfText(exception))
        {
            throw RefuseText(exception);
        }
    }

    /// <summary>A list that may be missing, but names nothing that isn't there.</summary>
    internal static IReadOnlyList<T> Whole<T>(this IReadOnlyList<T>? list) where T : class =>
        list?.Any(one => one is null) == true ? throw Refusal.Invalid("A list holds nothing in one of its places.") : list ?? [];

    internal static string Write(object value) => JsonSerializer.Serialize(value, Options);

    // The second is half a letter of two halves.
    private static bool IsFaultOfText(Exception exception) => exception is JsonException or InvalidOperationException;

    private static Refusal RefuseText(Exception exception) => Refusal.Invalid($"The request is not what was expected: {exception.Message}");
}
