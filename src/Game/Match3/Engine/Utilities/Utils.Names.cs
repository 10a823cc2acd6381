using System.Security.Cryptography;
using System.Text.RegularExpressions;

namespace Orvat.DeveVudodad.Match3.Impl.Core;

/// <summary>Names, keys and types.</summary>
public static partial class Utils
{
    public const string KEYSET = "abcdefghijklmnopqrstuvwxyzABCDEFGHIJKLMNOPQRSTUVWXYZ1234567890";

    /// <summary>In words: "LevelRuleName" becomes "Level Rule Name".</summary>
    public static string NameFormat(string name) => BeforeCapitals().Replace(name, " ");

    public static string NameFormat(string name, string? prefix, string? suffix, bool addSpaces)
    {
        if (!string.IsNullOrEmpty(prefix) && name.StartsWith(prefix, StringComparison.Ordinal))
            name = name[prefix.Length..];
        if (!string.IsNullOrEmpty(suffix) && name.EndsWith(suffix, StringComparison.Ordinal))
            name = name[..^suffix.Length];
        return addSpaces ? NameFormat(name) : name;
    }

    /// <summary>Changes with each letter and with their order.</summary>
    public static double CheckSum(string text)
    {
        var sum = 0d;
        for (var i = 0; i < text.Length; i++)
            sum += unchecked((i + 1) * ((i == 0 ? 0 : text[i - 1]) + 1) * (text[i] + 1));
        return sum;
    }

    /// <summary>For names that nobody else has.</summary>
    public static string GenerateKey(int length) => RandomNumberGenerator.GetString(KEYSET, int.Max(length, 0));

    /// <summary>The types of the same library that are a T, itself left out.</summary>
    public static List<Type> FindInheritorTypes<T>() =>
        [.. typeof(T).Assembly.GetTypes().Where(type => type != typeof(T) && typeof(T).IsAssignableFrom(type))];

    [GeneratedRegex("(?<=.)(?=[A-Z])")]
    private static partial Regex BeforeCapitals();
}
