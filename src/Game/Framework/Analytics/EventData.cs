using System.Collections.Concurrent;
using System.Globalization;
using System.Reflection;
using Newtonsoft.Json.Linq;
using Newtonsoft.Json.Serialization;

namespace Orvat.Framework.Analytics;

/// <summary>What one event tells: a record whose constructor lists its members. Each service that hears of it gets a reading of them.</summary>
public abstract record EventData
{
    private const string DateFormat = "yyyy-MM-ddTHH:mm:ssK";

    private static readonly ConcurrentDictionary<Type, EventForm> Forms = [];
    private static readonly SnakeCaseNamingStrategy Snake = new();

    /// <summary>Whether it goes to our own collector before the others do.</summary>
    public bool IsForced => Form.Event.Forced;

    /// <summary>Whether advertisers' services hear of it.</summary>
    public bool IsForAttribution => Form.Event.Attribution;

    /// <summary>Null if Firebase doesn't hear of it.</summary>
    public string? FirebaseName => Form.Event.Firebase is null ? null : Form.Event.FirebaseName ?? Name;

    protected virtual string Name => Form.Event.Name;

    private EventForm Form => Forms.GetOrAdd(GetType(), type => new EventForm(type));

    public string GetName() => Name;

    /// <summary>For our own collector. A word that isn't in its member's list becomes 0.</summary>
    public JObject ToJson() => new(Form.Members.Where(member => member.IsWritten(this)).OrderBy(member => member.Words is null)
        .Select(member => new JProperty(member.Key, member.Knows(this) ? member.Read(this) is { } value ? JToken.FromObject(value) : null : 0)));

    public IEnumerable<KeyValuePair<string, string?>> ToTexts() => Form.Members.Where(member => !member.IsFirebaseOnly && member.Knows(this))
        .Select(member => KeyValuePair.Create(member.Key, Text(member.Read(this))));

    /// <summary>Each value is a long, a double or a text.</summary>
    public IEnumerable<KeyValuePair<string, object>> ToFirebase() =>
        Form.Firebase.Select(part => KeyValuePair.Create(part.Member.Key, part.Convert(part.Member.Read(this))));

    /// <summary>Members whose word isn't in their list.</summary>
    public IEnumerable<KeyValuePair<string, string?>> GetUnknownWords() => Form.Members.Where(member => !member.Knows(this))
        .Select(member => KeyValuePair.Create(member.Key, Text(member.Read(this))));

    private static string? Text(object? value) => value switch
    {
        bool isOn => isOn ? "1" : "0",
        DateTime time => time.ToString(DateFormat, CultureInfo.InvariantCulture),
        IEnumerable<string> texts => string.Join(':', texts),
        IFormattable number => number.ToString(null, CultureInfo.InvariantCulture),
        _ => value?.ToString(),
    };

    /// <summary>How events of one type are told, read from its constructor once.</summary>
    private sealed class EventForm
    {
        public EventForm(Type type)
        {
            Event = type.GetCustomAttribute<EventAttribute>() ?? throw new InvalidOperationException($"{type.Name} has no name for others");
            Members = [.. type.GetConstructors()[0].GetParameters().Select(member => new Member(member, type.GetProperty(member.Name!)!))];
            var keys = Event.Firebase?.Split(' ', StringSplitOptions.RemoveEmptyEntries) ?? [];
            Firebase = [.. keys.Select(key => new FirebasePart(key, Members))];
        }

        public EventAttribute Event { get; }

        public Member[] Members { get; }

        public FirebasePart[] Firebase { get; }
    }

    private sealed class Member(ParameterInfo parameter, PropertyInfo property)
    {
        private readonly bool _isOmittedAtDefault = parameter.IsDefined(typeof(OmittedAtDefaultAttribute));

        public string Key { get; } = parameter.GetCustomAttribute<KeyAttribute>()?.Name ?? Snake.GetPropertyName(parameter.Name!, false);

        public string[]? Words { get; } = parameter.GetCustomAttribute<OneOfAttribute>()?.Words;

        public bool IsFirebaseOnly { get; } = parameter.IsDefined(typeof(FirebaseOnlyAttribute));

        public object? Read(EventData data) => property.GetValue(data);

        public bool Knows(EventData data) => Words is null || Words.Contains(Read(data));

        public bool IsWritten(EventData data) => !IsFirebaseOnly && !(_isOmittedAtDefault && Read(data) is null or 0);
    }

    /// <summary>A member as Firebase gets it: "key", "key!" for a text that is cut, "key:s" for a number as text.</summary>
    private sealed class FirebasePart
    {
        private const int LongestCutText = 99;

        private readonly bool _isCut;
        private readonly bool _isText;

        public FirebasePart(string key, Member[] members)
        {
            _isCut = key.EndsWith('!');
            _isText = key.EndsWith(":s", StringComparison.Ordinal);
            var name = _isCut ? key[..^1] : _isText ? key[..^2] : key;
            // Of two members with one key the later is Firebase's own.
            Member = Array.FindLast(members, member => member.Key == name) ?? throw new InvalidOperationException($"Firebase wants {name}, which the event doesn't tell");
        }

        public Member Member { get; }

        public object Convert(object? value) => value switch
        {
            bool or int or long when !_isText => System.Convert.ToInt64(value, CultureInfo.InvariantCulture),
            float or double or decimal when !_isText => System.Convert.ToDouble(value, CultureInfo.InvariantCulture),
            _ => Text(value) is not { } text ? "" : _isCut && text.Length > LongestCutText ? text[..LongestCutText] : text,
        };
    }
}
