/*
 * Decides which types can be written as one short text, and reads them. Callers ask IsPlain first,
 * because Parse relies on a parser being there for types it does not handle itself. Numbers are
 * read the same way under every system language, and text that does not fit ends as a
 * FormatException, which FieldReader puts behind the name of the member.
 */
using System.Collections.Concurrent;
using System.Globalization;
using System.Reflection;

namespace Engine;

/// <summary>
/// Values that a short text says whole: numbers, enumerations, vectors, and whatever has a static <c>Parse(string)</c>.
/// They never change inside, so copies share them.
/// </summary>
internal static class PlainText
{
    /// <summary>
    /// Types without a usable parser are remembered too, as null, so the search by reflection is
    /// not repeated for them.
    /// </summary>
    private static readonly ConcurrentDictionary<Type, MethodInfo?> Parsers = [];

    public static bool IsPlain(Type type) =>
        type.IsPrimitive || type.IsEnum || type == typeof(string) || type == typeof(decimal) || type == typeof(Type)
        || type == typeof(Vector2) || type == typeof(Vector3) || type == typeof(Vector4) || type == typeof(Rect)
        || FindParser(type) is not null;

    /// <summary>Reads a value of a plain type; a text that says none is a <see cref="FormatException"/>.</summary>
    public static object Parse(Type type, string text)
    {
        if (type == typeof(string))
            return text;
        if (type.IsEnum)
            return ParseEnum(type, text);
        if (type == typeof(Type))
            return TypeNames.Find(text, typeof(object)) ?? throw new FormatException($"there is no class '{text}'");
        if (type == typeof(Vector2))
            return new Vector2(Numbers(text, 2));
        // Two numbers are enough here, and z is then 0.
        if (type == typeof(Vector3))
            return new Vector3(Numbers(text, 3, atLeast: 2));
        if (type == typeof(Vector4))
            return new Vector4(Numbers(text, 4));
        if (type == typeof(Rect))
        {
            var parts = Numbers(text, 4);
            return new Rect(parts[0], parts[1], parts[2], parts[3]);
        }
        if (type.IsPrimitive || type == typeof(decimal))
            return ParsePrimitive(type, text);
        // Without DoNotWrapExceptions a fault in the parser would arrive inside a
        // TargetInvocationException, and callers that catch FormatException would miss it.
        return FindParser(type)!.Invoke(null, BindingFlags.DoNotWrapExceptions, null, [text], null)!;
    }

    /// <summary>Numbers between blanks; those missing up to <paramref name="count"/> are 0.</summary>
    public static float[] Numbers(string text, int count, int atLeast = 0)
    {
        var parts = text.Split((char[]?)null, StringSplitOptions.RemoveEmptyEntries);
        // With atLeast at 0 the count must match exactly. Numbers("1 2", 3, atLeast: 2) gives 1, 2
        // and 0, while a fourth number would be a fault.
        if (parts.Length > count || parts.Length < (atLeast == 0 ? count : atLeast))
            throw new FormatException($"'{text}' should be {count} numbers with blanks between them");
        var numbers = new float[count];
        for (var i = 0; i < parts.Length; i++)
            numbers[i] = (float)ParsePrimitive(typeof(float), parts[i]);
        return numbers;
    }

    /// <summary>
    /// Enum.TryParse also accepts numbers, even those that no name stands for, so text that starts
    /// with a digit or a minus is refused first. Upper and lower case do not matter.
    /// </summary>
    private static object ParseEnum(Type type, string text) =>
        text.Length > 0 && !char.IsAsciiDigit(text[0]) && text[0] != '-' && Enum.TryParse(type, text, ignoreCase: true, out var value)
            ? value
            : throw new FormatException($"'{text}' is none of {string.Join(", ", Enum.GetNames(type))}");

    private static object ParsePrimitive(Type type, string text)
    {
        try
        {
            // NumberStyles.Float allows no thousands separators. Convert.ChangeType would read
            // "1,5" as 15 for a float; here it is a fault.
            return Type.GetTypeCode(type) switch
            {
                TypeCode.Single => float.Parse(text, NumberStyles.Float, CultureInfo.InvariantCulture),
                TypeCode.Double => double.Parse(text, NumberStyles.Float, CultureInfo.InvariantCulture),
                _ => Convert.ChangeType(text, type, CultureInfo.InvariantCulture),
            };
        }
        catch (Exception exception) when (exception is FormatException or OverflowException)
        {
            // Overflow becomes a format fault as well: "300" for a byte is reported as no whole
            // number that fits Byte.
            throw new FormatException($"'{text}' is no {Word(type)}", exception);
        }
    }

    private static string Word(Type type) => Type.GetTypeCode(type) switch
    {
        TypeCode.Boolean => "true or false",
        TypeCode.Single or TypeCode.Double or TypeCode.Decimal => "number",
        TypeCode.Char => "single character",
        _ => $"whole number that fits {type.Name}",
    };

    /// <summary>
    /// The parser must be public and static, take one string and return exactly this type.
    /// </summary>
    private static MethodInfo? FindParser(Type type) => Parsers.GetOrAdd(type, static type =>
    {
        foreach (var method in DeclaredMembers.Methods(type))
            if (method.IsCalled("Parse"))
                return type.GetMethod("Parse", BindingFlags.Public | BindingFlags.Static, [typeof(string)]) is { } parse && parse.ReturnType == type ? parse : null;
        return null;
    });
}
