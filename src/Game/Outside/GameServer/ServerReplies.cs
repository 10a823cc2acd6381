using Google.Protobuf;
using Google.Protobuf.WellKnownTypes;
using Newtonsoft.Json;
using Newtonsoft.Json.Linq;

namespace Orvat.HollinOfUsko.Network.Data;

public sealed partial class GetServerCurrentTimeResponse
{
    private const string CurrentTimeName = "current_time";
    private const string SecondsName = "seconds";
    private const string NanosName = "nanos";

    /// <summary>The server writes the time as an object of seconds and nanoseconds, which the schema's own JSON form is not.</summary>
    public static bool TryGetUtcTime(string? rpcPayload, out DateTime utcTime)
    {
        utcTime = default;
        if (string.IsNullOrWhiteSpace(rpcPayload))
            return false;
        try
        {
            if (JObject.Parse(rpcPayload)[CurrentTimeName] is not JObject time || time[SecondsName] is not { } seconds)
                return false;
            utcTime = new Timestamp { Seconds = (long)seconds, Nanos = (int?)time[NanosName] ?? 0 }.ToDateTime();
            return true;
        }
        catch (Exception exception) when (exception is JsonException or FormatException or ArgumentException or InvalidOperationException or OverflowException or InvalidCastException)
        {
            Log.Warning($"#GetServerCurrentTimeResponse# Не удалось разобрать ответ сервера: {exception.Message}. Ответ: {rpcPayload}");
            return false;
        }
    }
}

public sealed partial class UssResponse
{
    private static readonly JsonParser LenientParser = new(JsonParser.Settings.Default.WithIgnoreUnknownFields(true));

    /// <summary>The data as JSON again, without what the schema doesn't know.</summary>
    public static bool TryGetPassThroughAnalyticsJson(string? rpcPayload, out string? passThroughJson)
    {
        passThroughJson = null;
        if (string.IsNullOrWhiteSpace(rpcPayload))
            return false;
        try
        {
            if (LenientParser.Parse<UssResponse>(rpcPayload).Data is not { } data || data.CalculateSize() == 0)
                return false;
            passThroughJson = JsonFormatter.Default.Format(data);
            return true;
        }
        catch (Exception exception) when (exception is IOException or InvalidOperationException or FormatException or ArgumentException)
        {
            return false;
        }
    }
}
