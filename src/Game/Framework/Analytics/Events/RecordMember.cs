/*
 * Joins a constructor parameter, which carries the attributes, to the property that holds the
 * value. ReadAll makes one for each parameter and AnalyticsRecord keeps the array by type, so a
 * member holds no record's data and is handed the record on each call. Knows and IsWritten then
 * decide what becomes of a value.
 */
using System.Globalization;
using System.Reflection;
using Newtonsoft.Json.Serialization;

namespace Orvat.Framework.Analytics;

/// <summary>Something that a record tells, as its constructor names and marks it.</summary>
internal sealed class RecordMember(ParameterInfo parameter, PropertyInfo property)
{
    private static readonly SnakeCaseNamingStrategy Snake = new();

    private readonly bool _isOmittedAtDefault = parameter.IsDefined(typeof(OmittedAtDefaultAttribute));

    /// <summary>As the program calls it.</summary>
    public string Name => property.Name;

    /// <summary>
    /// StepTime becomes step_time unless a KeyAttribute gives the key.
    /// </summary>
    public string Key { get; } = parameter.GetCustomAttribute<KeyAttribute>()?.Name ?? Snake.GetPropertyName(parameter.Name!, false);

    /// <summary>
    /// Derived lists such as KindOfPlayAttribute are found too; null lets any value pass.
    /// </summary>
    public string[]? Words { get; } = parameter.GetCustomAttribute<OneOfAttribute>()?.Words;

    public bool IsFirebaseOnly { get; } = parameter.IsDefined(typeof(FirebaseOnlyAttribute));

    public bool HasFourDecimals { get; } = parameter.IsDefined(typeof(FourDecimalsAttribute));

    /// <summary>
    /// Needs a public property named like each parameter, and keeps the constructor's order.
    /// </summary>
    public static RecordMember[] ReadAll(Type record) =>
        [.. record.GetConstructors()[0].GetParameters().Select(member => new RecordMember(member, record.GetProperty(member.Name!)!))];

    public object? Read(AnalyticsRecord data) => property.GetValue(data);

    public bool Knows(AnalyticsRecord data) => Words is null || Words.Contains(Read(data));

    /// <summary>
    /// Only null and an int 0 count as default here; 0.0 and false are written.
    /// </summary>
    public bool IsWritten(AnalyticsRecord data) => !IsFirebaseOnly && !(_isOmittedAtDefault && Read(data) is null or 0);

    /// <summary>For people: a word by its plain name, 0 for one that isn't in the list, and records as they describe themselves.</summary>
    public string Describe(AnalyticsRecord data) =>
        !Knows(data) ? "0"
        : Words is not null && Read(data) is string word ? NameOf(word)
        : string.Create(CultureInfo.CurrentCulture, $"{Read(data)}");

    private static string NameOf(string word)
    {
        var name = string.Concat(word.Where(char.IsLetterOrDigit));
        // side_quests gives Sidequests, and 4x gives _4x.
        return word == "n/a" ? "NA" : name is [var first, .. var rest] ? char.IsDigit(first) ? $"_{name}" : char.ToUpperInvariant(first) + rest : "";
    }
}
