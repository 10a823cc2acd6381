using System.Reflection;
using Newtonsoft.Json.Serialization;

namespace Orvat.Framework.Analytics;

/// <summary>Something that a record tells, as its constructor names and marks it.</summary>
internal sealed class RecordMember(ParameterInfo parameter, PropertyInfo property)
{
    private static readonly SnakeCaseNamingStrategy Snake = new();

    private readonly bool _isOmittedAtDefault = parameter.IsDefined(typeof(OmittedAtDefaultAttribute));

    public string Key { get; } = parameter.GetCustomAttribute<KeyAttribute>()?.Name ?? Snake.GetPropertyName(parameter.Name!, false);

    public string[]? Words { get; } = parameter.GetCustomAttribute<OneOfAttribute>()?.Words;

    public bool IsFirebaseOnly { get; } = parameter.IsDefined(typeof(FirebaseOnlyAttribute));

    public static RecordMember[] ReadAll(Type record) =>
        [.. record.GetConstructors()[0].GetParameters().Select(member => new RecordMember(member, record.GetProperty(member.Name!)!))];

    public object? Read(AnalyticsRecord data) => property.GetValue(data);

    public bool Knows(AnalyticsRecord data) => Words is null || Words.Contains(Read(data));

    public bool IsWritten(AnalyticsRecord data) => !IsFirebaseOnly && !(_isOmittedAtDefault && Read(data) is null or 0);
}
