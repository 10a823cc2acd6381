using System.Reflection;

namespace Orvat.Framework;

/// <summary>Compares records by their public properties.</summary>
public static class CompareExtensions
{
    public static bool IsEqualFields<T>(T? val1, T? val2) where T : notnull
    {
        if (val1 is null || val2 is null)
            return val1 is null && val2 is null;
        return val1.GetType() == val2.GetType() && GetDiff(val1, val2).Count == 0;
    }

    /// <summary>The properties in which two records of the same class differ.</summary>
    public static List<PropertyDiff> GetDiff<T>(T val1, T val2) where T : notnull
    {
        var differences = new List<PropertyDiff>();
        foreach (var property in val1.GetType().GetProperties(BindingFlags.Instance | BindingFlags.Public))
        {
            if (property.GetIndexParameters().Length > 0)
                continue;
            var (a, b) = (property.GetValue(val1), property.GetValue(val2));
            if (!Equals(a, b))
                differences.Add(new PropertyDiff(property.Name, a, b));
        }
        return differences;
    }

    public readonly record struct PropertyDiff(string Property, object? ValueA, object? ValueB);
}
