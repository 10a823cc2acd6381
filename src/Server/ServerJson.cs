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

    /// <summary>Reads a file of the server's content.</summary>
    public static T ReadContent<T>(string json) => JsonSerializer.Deserialize<T>(json, Options) ?? throw new JsonException("The file says null");

    internal static T Read<T>(string? json)
    {
        try
        {
            return JsonSerializer.Deserialize<T>(json ?? "", Options) ?? throw Refusal.Invalid("The request is empty.");
        }
        catch (JsonException exception)
        {
            throw Refusal.Invalid($"The request is not what was expected: {exception.Message}");
        }
    }

    internal static string Write(object value) => JsonSerializer.Serialize(value, Options);
}
