/*
 * Makes an event's JSON easier to read in a log by turning strings that hold JSON into real
 * objects and arrays. FormatForLog parses the text, Expand walks the tree and replaces such
 * strings in place, and the result is written without line breaks. A text that doesn't parse comes
 * back unchanged.
 */
using Newtonsoft.Json;
using Newtonsoft.Json.Linq;

namespace Orvat.Analytics;

/// <summary>Opens the JSON texts inside an event, so that whoever reads the log needn't.</summary>
public static class AnalyticsEventLogFormatter
{
    public static string FormatForLog(string text)
    {
        if (text.Length == 0 || !TryParse(text, out var token))
            return text;
        Expand(token);
        return token.ToString(Formatting.None);
    }

    private static void Expand(JToken token)
    {
        if (token is JObject record)
            foreach (var property in record.Properties())
            {
                // The walk goes on into what was just opened, so {"a":"{\"b\":\"[]\"}"} ends as
                // {"a":{"b":[]}}. Strings that stand directly in an array stay strings.
                if (property.Value is JValue { Value: string text } && TryParseEmbeddedJson(text) is { } embedded)
                    property.Value = embedded;
                Expand(property.Value);
            }
        else if (token is JArray list)
            foreach (var element in list)
                Expand(element);
    }

    /// <summary>None for a text that only begins as one would.</summary>
    private static JToken? TryParseEmbeddedJson(string text) => LooksLikeStrictJson(text.AsSpan().TrimStart()) && TryParse(text, out var token) ? token : null;

    private static bool LooksLikeStrictJson(ReadOnlySpan<char> text)
    {
        if (text is "{}" or "[]")
            return true;
        if (text.Length == 0 || text[1..].TrimStart() is not [var second, ..])
            return false;
        // Json.NET also reads looser forms, such as {a:1}, so the second sign is checked first. A
        // text like "[1] done" or "[1,2]" stays as it is.
        return text[0] switch
        {
            '{' => second == '"',
            '[' => second is '"' or ']' or '{',
            _ => false,
        };
    }

    private static bool TryParse(string text, out JToken token)
    {
        token = JValue.CreateNull();
        try
        {
            // Dates stay the texts that they came as.
            using var reader = new JsonTextReader(new StringReader(text)) { DateParseHandling = DateParseHandling.None };
            token = JToken.ReadFrom(reader);
            // Anything but blanks after the first value means that the text as a whole isn't JSON.
            return !reader.Read();
        }
        catch (JsonReaderException)
        {
            return false;
        }
    }
}
