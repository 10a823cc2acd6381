namespace Orvat.Framework;

/// <summary>Between an enumeration's values, their numbers and their names.</summary>
public static class EnumConverter<T> where T : struct, Enum
{
    /// <summary>None when no constant has the number.</summary>
    public static string? ToString(int id) => Enum.GetName(ToEnum(id));

    public static int ToInt(string id) => Convert.ToInt32(ToEnum(id));

    public static T ToEnum(string id) => Enum.Parse<T>(id);

    /// <summary>Also for numbers that no constant has.</summary>
    public static T ToEnum(int id) => (T)Enum.ToObject(typeof(T), id);

    public static string[] GetNames() => Enum.GetNames<T>();

    public static int[] GetValues() => Array.ConvertAll(Enum.GetValues<T>(), value => Convert.ToInt32(value));
}
