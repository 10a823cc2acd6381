/*
 * Records in memory what each outside service is told, in place of sending it. The methods of the
 * service interfaces turn their arguments into text and pass it to Add, which gathers readings
 * with the same event GUID into one JournalEntry. The cheats panel reads the result through
 * Entries and UserProperties. The three collections are shared between threads and are touched
 * only under the one lock.
 */
using System.Globalization;
using System.Text.RegularExpressions;
using Newtonsoft.Json;
using Orvat.Analytics;
using Orvat.Framework.Analytics;

namespace Orvat.HollinOfUsko.Analytics;

/// <summary>
/// Stands where a phone has the clients of outside services. Testers see the latest events, as each service would get them, and what one would refuse.
/// </summary>
public sealed partial class EventJournal : IAnalyticsAssistant, IFirebase, IAttribution, ICrashReports
{
    private const int MostEntries = 200;
    private const int MostParameters = 25;
    private const int LongestName = 40;
    private const int LongestText = 100;
    private const int LongestPropertyName = 24;
    private const int LongestProperty = 36;

    /// <summary>Exceptions come from any thread.</summary>
    private readonly Lock _lock = new();
    /// <summary>
    /// The newest stands at the front, so Add drops from the back.
    /// </summary>
    private readonly LinkedList<JournalEntry> _entries = [];
    private readonly SortedDictionary<string, string> _userProperties = [];
    private readonly Dictionary<string, string> _crashMetadata = [];

    /// <summary>The newest first.</summary>
    public IReadOnlyList<JournalEntry> Entries
    {
        get
        {
            // The caller gets a list of its own and can walk through it while other threads add
            // entries.
            lock (_lock)
                return [.. _entries];
        }
    }

    /// <summary>What Firebase would know of the player.</summary>
    public string UserProperties
    {
        get
        {
            lock (_lock)
                return string.Join('\n', _userProperties.Select(property => $"{property.Key}={property.Value}"));
        }
    }

    /// <summary>
    /// The text is the record that OpenApiAnalyticsAssistant makes, with its inner JSON opened for
    /// reading. Unknown words are listed among the refusals. This is the one caller that gives Add
    /// a record and the event's own time; the others leave the time to the clock.
    /// </summary>
    public void Log(CommonData common, EventData data) => Add(
        $"{common.EventGuid}", data.EventName, $"Own{(data.IsForced ? " (forced)" : "")}",
        AnalyticsEventLogFormatter.FormatForLog(OpenApiAnalyticsAssistant.GetRecord(common, data).ToString(Formatting.None, AnalyticsUtils.DateConverter)),
        data.GetUnknownWords().Select(word => $"\"{word.Value}\" is no {word.Key}"), new AnyEvent(data.EventName, common, data), common.EventTime);

    /// <summary>
    /// The GUID among the parameters joins this reading to the one from Log. Without it, or where
    /// it isn't a string, the value is null and the event gets an entry of its own.
    /// </summary>
    public void LogEvent(string name, IReadOnlyList<KeyValuePair<string, object>> parameters) => Add(
        parameters.FirstOrDefault(parameter => parameter.Key == "event_guid").Value as string, name, "Firebase", ToText(parameters), GetRefusals(name, parameters));

    public void LogEvent(string name, IReadOnlyDictionary<string, string?> values) =>
        Add(values.GetValueOrDefault("event_guid"), name, "Attribution", ToText(values), []);

    public void LogException(Exception exception)
    {
        string metadata;
        // The text is made under the lock because SetUserMetadata may change the dictionary from
        // another thread meanwhile. Without metadata, TrimEnd takes off the line break that is
        // left over.
        lock (_lock)
            metadata = ToText(_crashMetadata);
        Add(null, exception.GetType().Name, "Crashes", $"{exception}\n{metadata}".TrimEnd(), []);
    }

    public void SetUserMetadata(string name, string value)
    {
        lock (_lock)
            _crashMetadata[name] = value;
    }

    public void LogPurchase(double amount, string currency, IReadOnlyDictionary<string, object> parameters) =>
        Add(null, "purchase", "Facebook", $"{amount.ToString(CultureInfo.InvariantCulture)} {currency}, {ToText(parameters)}", []);

    public void SetUserProperty(string name, string value)
    {
        // The value is kept even if it is too long; the entry below only tells of it. A name of 24
        // letters passes, one of 25 is reported.
        lock (_lock)
            _userProperties[name] = value;
        if (name.Length > LongestPropertyName || value.Length > LongestProperty)
            Add(null, name, "Firebase", value, ["it is too long for a property"]);
    }

    /// <summary>
    /// Goes through the same check of length as a property: a GUID with hyphens has 36 letters and
    /// just fits.
    /// </summary>
    public void SetUserId(string userId) => SetUserProperty("user id", userId);

    public void SetCustomerUserId(string userId) => SetUserProperty("customer id", userId);

    public void Clear()
    {
        lock (_lock)
            _entries.Clear();
    }

    /// <summary>The service drops what breaks its rules, without a word.</summary>
    private static IEnumerable<string> GetRefusals(string name, IReadOnlyList<KeyValuePair<string, object>> parameters)
    {
        // "level_finish" passes. "2nd_try" doesn't, as a digit comes first, nor does an empty
        // name, as the pattern wants at least one letter.
        if (name.Length > LongestName || !NamePattern().IsMatch(name))
            yield return "the name";
        if (parameters.Count > MostParameters)
            yield return $"{parameters.Count} parameters";
        foreach (var (key, value) in parameters)
        {
            if (key.Length > LongestName || !NamePattern().IsMatch(key))
                yield return $"the key {key}";
            // Only strings are measured, numbers pass at any size. A text of 100 letters fits, and
            // one of 101 is reported with its length.
            if (value is string { Length: > LongestText } text)
                yield return $"{key} with {text.Length} letters";
        }
    }

    private static string ToText<T>(IEnumerable<KeyValuePair<string, T>> values) => string.Join(", ", values.Select(value => $"{value.Key}={value.Value}"));

    [GeneratedRegex("^[a-zA-Z][a-zA-Z0-9_]*$")]
    private static partial Regex NamePattern();

    private void Add(string? guid, string name, string service, string text, IEnumerable<string> refusals, AnyEvent? record = null, DateTime? time = null)
    {
        lock (_lock)
        {
            // An event without a GUID never joins another. One that is found keeps its place, time
            // and name from the first reading, whichever service came first.
            var entry = _entries.FirstOrDefault(entry => guid is not null && entry.Guid == guid);
            if (entry is null)
                _entries.AddFirst(entry = new JournalEntry(guid, time ?? Device.Now.DateTime, name));
            entry.Readings.Add((service, text));
            // Readings of other services bring no record, so the one from Log stays, whether it
            // came before or after them.
            entry.Record ??= record;
            entry.Refusals.AddRange(refusals.Select(refusal => $"{service} refuses {refusal}"));
            // Each call adds one entry at most, so removing one is enough: 201 become 200.
            if (_entries.Count > MostEntries)
                _entries.RemoveLast();
        }
    }
}

/// <summary>One event, and what each service got of it.</summary>
public sealed record JournalEntry(string? Guid, DateTime Time, string Name)
{
    /// <summary>
    /// In the order of arrival. ToString takes the first letter of each service, so its name
    /// mustn't be empty: "Own" and then "Firebase" show as "OF".
    /// </summary>
    public List<(string Service, string Text)> Readings { get; } = [];

    public List<string> Refusals { get; } = [];

    /// <summary>None for what our own collector doesn't hear of.</summary>
    public AnyEvent? Record { get; set; }

    /// <summary>All of it.</summary>
    public string Text => string.Join('\n', Readings.Select(reading => $"{reading.Service}: {reading.Text}").Concat(Refusals));

    /// <summary>The services by their first letters.</summary>
    public override string ToString() =>
        $"{Time:HH:mm:ss}  {Name}  {string.Concat(Readings.Select(reading => reading.Service[0]))}{(Refusals.Count > 0 ? $"  {Refusals.Count} refused" : "")}";
}
