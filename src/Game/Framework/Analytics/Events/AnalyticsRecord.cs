using System.Collections.Concurrent;
using System.Globalization;
using System.Text;
using Newtonsoft.Json.Linq;

namespace Orvat.Framework.Analytics;

/// <summary>A record whose constructor lists what is told, in each of the forms in which others want it.</summary>
public abstract record AnalyticsRecord
{
    private static readonly ConcurrentDictionary<Type, RecordMember[]> KnownMembers = [];

    private protected RecordMember[] Members => KnownMembers.GetOrAdd(GetType(), RecordMember.ReadAll);

    /// <summary>For our own collector. A word that isn't in its member's list becomes 0.</summary>
    public JObject ToJson() => new(Members.Where(member => member.IsWritten(this)).OrderBy(member => member.Words is null)
        .Select(member => new JProperty(member.Key, member.Knows(this) ? ToToken(member.Read(this)) : 0)));

    public IEnumerable<KeyValuePair<string, string?>> ToTexts() => Members.Where(member => !member.IsFirebaseOnly && member.Knows(this))
        .Select(member => KeyValuePair.Create(
            member.Key, member.HasFourDecimals ? string.Create(CultureInfo.InvariantCulture, $"{member.Read(this):F4}") : Text(member.Read(this))));

    /// <summary>Members whose word isn't in their list.</summary>
    public IEnumerable<KeyValuePair<string, string?>> GetUnknownWords() => Members.Where(member => !member.Knows(this))
        .Select(member => KeyValuePair.Create(member.Key, Text(member.Read(this))));

    /// <summary>For people: a line for each member.</summary>
    public sealed override string ToString()
    {
        var text = new StringBuilder($"class {GetType().Name} {{\n");
        foreach (var member in Members)
            text.Append(CultureInfo.CurrentCulture, $"  {member.Name}: {member.Describe(this)}\n");
        return $"{text}}}\n";
    }

    private static JToken? ToToken(object? value) => value switch
    {
        null => null,
        AnalyticsRecord record => record.ToJson(),
        _ => JToken.FromObject(value),
    };

    private protected static string? Text(object? value) => value switch
    {
        bool isOn => isOn ? "1" : "0",
        DateTime time => AnalyticsUtils.DateTimeToString(time),
        IEnumerable<string> texts => string.Join(':', texts),
        IFormattable number => number.ToString(null, CultureInfo.InvariantCulture),
        _ => value?.ToString(),
    };
}
