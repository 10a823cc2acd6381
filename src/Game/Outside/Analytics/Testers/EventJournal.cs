using System.Text;
using System.Text.RegularExpressions;
using Newtonsoft.Json;
using Orvat.Framework.Analytics;

namespace Orvat.HollinOfUsko.Analytics;

/// <summary>Keeps the latest events for testers, as each service would get them, and says what one would refuse.</summary>
public sealed class EventJournal : IAnalyticsAssistant
{
    private const int MostEntries = 200;

    private readonly LinkedList<JournalEntry> _entries = [];

    /// <summary>The newest first.</summary>
    public IReadOnlyCollection<JournalEntry> Entries => _entries;

    public void Log(CommonData common, EventData data) => Add(JournalEntry.Of(common, data));

    public void Add(JournalEntry entry)
    {
        _entries.AddFirst(entry);
        if (_entries.Count > MostEntries)
            _entries.RemoveLast();
    }

    public void Clear() => _entries.Clear();
}

/// <param name="Receivers">Who gets it, by a letter each.</param>
/// <param name="Text">All that they get.</param>
/// <param name="Refusals">What one of them would not take.</param>
public sealed partial record JournalEntry(DateTime Time, string Name, string Receivers, string Text, IReadOnlyList<string> Refusals)
{
    private const int MostParameters = 25;
    private const int LongestName = 40;
    private const int LongestText = 100;

    public static JournalEntry Of(CommonData common, EventData data)
    {
        var text = new StringBuilder().AppendLine($"own{(data.IsForced ? " (forced)" : "")}: {ToText(OpenApiAnalyticsAssistant.GetRecord(common, data))}");
        var refusals = data.GetUnknownWords().Select(word => $"own: \"{word.Value}\" is no {word.Key}").ToList();
        if (data.FirebaseName is { } name)
        {
            var parameters = FirebaseAnalyticsAssistant.GetParameters(common, data);
            text.AppendLine($"Firebase: {name} {string.Join(", ", parameters.Select(parameter => $"{parameter.Key}={parameter.Value}"))}");
            refusals.AddRange(GetFirebaseRefusals(name, parameters));
        }
        if (data.IsForAttribution)
            text.AppendLine($"attribution: {string.Join(", ", AppsFlyerAnalyticsAssistant.GetValues(common, data).Select(value => $"{value.Key}={value.Value}"))}");
        refusals.ForEach(refusal => text.AppendLine($"REFUSED {refusal}"));
        return new JournalEntry(
            common.EventTime, data.EventName, $"O{(data.FirebaseName is null ? "" : "F")}{(data.IsForAttribution ? "A" : "")}", text.ToString().TrimEnd(), refusals);
    }

    /// <summary>The service drops what breaks its rules, without a word.</summary>
    public static IEnumerable<string> GetFirebaseRefusals(string name, IReadOnlyList<KeyValuePair<string, object>> parameters)
    {
        if (name.Length > LongestName || !NamePattern().IsMatch(name))
            yield return $"Firebase: the name {name}";
        if (parameters.Count > MostParameters)
            yield return $"Firebase: {parameters.Count} parameters";
        foreach (var (key, value) in parameters)
        {
            if (key.Length > LongestName || !NamePattern().IsMatch(key))
                yield return $"Firebase: the key {key}";
            if (value is string { Length: > LongestText } text)
                yield return $"Firebase: {key} has {text.Length} letters";
        }
    }

    public override string ToString() => $"{Time:HH:mm:ss}  {Name}  {Receivers}{(Refusals.Count > 0 ? $"  {Refusals.Count} refused" : "")}";

    private static string ToText(Newtonsoft.Json.Linq.JObject record) => record.ToString(Formatting.None, AnalyticsUtils.DateConverter);

    [GeneratedRegex("^[a-zA-Z][a-zA-Z0-9_]*$")]
    private static partial Regex NamePattern();
}
