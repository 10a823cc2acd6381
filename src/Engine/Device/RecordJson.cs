using System.Diagnostics.CodeAnalysis;
using Newtonsoft.Json;

namespace Engine;

/// <summary>
/// Plain records as JSON on one line: every member in the order of its declaration, enumerations as numbers. The same record
/// always gives the same text. Reading passes over unknown keys and leaves members without a key at their defaults.
/// </summary>
public static class RecordJson
{
    private static readonly JsonSerializerSettings Settings = new()
    {
        // A text that looks like a date stays a text, and lists replace the default ones instead of growing them.
        DateParseHandling = DateParseHandling.None,
        ObjectCreationHandling = ObjectCreationHandling.Replace,
    };

    /// <summary>What a text says nothing about keeps its default.</summary>
    private static readonly JsonSerializerSettings ReadSettings = new(Settings) { NullValueHandling = NullValueHandling.Ignore };

    private static readonly JsonSerializerSettings ContentSettings = new(ReadSettings) { MissingMemberHandling = MissingMemberHandling.Error };

    /// <summary>Brings up what reads and writes. The first use costs as much as hundreds later: call it on a thread that has time.</summary>
    public static void Prepare() => Read<Dictionary<string, string>>(Write(new Dictionary<string, string> { ["a"] = "b" }));

    public static string Write(object record) => JsonConvert.SerializeObject(record, Formatting.None, Settings);

    /// <summary>Malformed text is a <see cref="JsonException"/>.</summary>
    public static T Read<T>(string text) where T : class =>
        JsonConvert.DeserializeObject<T>(text, ReadSettings) ?? throw new JsonSerializationException($"the text holds no {typeof(T).Name}");

    /// <summary>As <see cref="Read"/>, for what people write: an unknown key is most likely misspelt, so the log names it and its place.</summary>
    public static T ReadContent<T>(string text, string name) where T : class
    {
        try
        {
            return JsonConvert.DeserializeObject<T>(text, ContentSettings) ?? throw new JsonSerializationException($"the text holds no {typeof(T).Name}");
        }
        catch (JsonSerializationException exception)
        {
            // Only an unknown key can be passed over: content of a later version may have more of them.
            var record = Read<T>(text);
            Log.Error($"{name}: {exception.Message}");
            return record;
        }
    }

    public static bool TryRead<T>(string text, [NotNullWhen(true)] out T? record) where T : class
    {
        try
        {
            record = JsonConvert.DeserializeObject<T>(text, ReadSettings);
        }
        catch (JsonException)
        {
            record = null;
        }
        return record is not null;
    }
}
