using System.Collections.Concurrent;
using System.Globalization;
using System.Reflection;

namespace Orvat.Framework.Analytics;

/// <summary>What one event tells. It is written once, and each service that hears of it gets a reading.</summary>
public abstract record EventData : AnalyticsRecord
{
    private static readonly ConcurrentDictionary<Type, EventAttribute> Marks = [];
    private static readonly ConcurrentDictionary<(Type Event, bool IsStart), FirebasePart[]> FirebaseParts = [];

    /// <summary>A second event about the same, which bears the same number.</summary>
    public EventData? Follower { get; init; }

    public virtual string EventName => Mark.Name;

    /// <summary>Whether it goes to our own collector before the others do.</summary>
    public bool IsForced => Mark.Forced;

    /// <summary>Whether advertisers' services hear of it.</summary>
    public bool IsForAttribution => Mark.Attribution;

    /// <inheritdoc cref="EventAttribute.HasOwnGuid"/>
    public bool HasOwnGuid => Mark.HasOwnGuid;

    /// <summary>Null if Firebase doesn't hear of it.</summary>
    public string? FirebaseName => Mark.Firebase is null ? null : Mark.FirebaseName ?? EventName;

    private EventAttribute Mark => Marks.GetOrAdd(
        GetType(), type => type.GetCustomAttribute<EventAttribute>() ?? throw new InvalidOperationException($"{type.Name} has no name for others"));

    /// <summary>Each value is a long, a double or a text.</summary>
    /// <param name="isStart">Whether it happened before the game was complete.</param>
    public IEnumerable<KeyValuePair<string, object>> ToFirebase(bool isStart = false) => FirebaseParts
        .GetOrAdd((GetType(), isStart), _ =>
        [
            .. ((isStart ? Mark.FirebaseAtStart : null) ?? Mark.Firebase ?? "").Split((char[]?)null, StringSplitOptions.RemoveEmptyEntries)
                .Select(key => new FirebasePart(key, Members)),
        ])
        .Select(part => KeyValuePair.Create(part.Member.Key, part.Convert(part.Member.Read(this))));

    /// <summary>A member as Firebase gets it: "key", "key!" for a text that is cut, "key:s" for a number as text.</summary>
    private sealed class FirebasePart
    {
        private const int LongestCutText = 99;

        private readonly bool _isCut;
        private readonly bool _isText;

        public FirebasePart(string key, RecordMember[] members)
        {
            _isCut = key.EndsWith('!');
            _isText = key.EndsWith(":s", StringComparison.Ordinal);
            var name = _isCut ? key[..^1] : _isText ? key[..^2] : key;
            // Of two members with one key the later is Firebase's own.
            Member = Array.FindLast(members, member => member.Key == name) ?? throw new InvalidOperationException($"Firebase wants {name}, which the event doesn't tell");
        }

        public RecordMember Member { get; }

        public object Convert(object? value) => value switch
        {
            bool or int or long when !_isText => System.Convert.ToInt64(value, CultureInfo.InvariantCulture),
            float or double or decimal when !_isText => System.Convert.ToDouble(value, CultureInfo.InvariantCulture),
            _ => Text(value) is not { } text ? "" : _isCut && text.Length > LongestCutText ? text[..LongestCutText] : text,
        };
    }
}
