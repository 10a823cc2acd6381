using System.Globalization;

namespace Orvat.Framework;

/// <summary>An application version. Absent numbers are -1, so a version without a text lies below all others.</summary>
public readonly record struct GameVersion
{
    public GameVersion(string? version)
    {
        if (string.IsNullOrEmpty(version))
        {
            (Major, Minor, BuildNumber) = (-1, -1, -1);
            return;
        }
        var parts = version.Split('.');
        if (parts.Length < 2)
            throw new FormatException($"'{version}' is no version: it needs at least two numbers with a dot between them");
        Major = Number(parts[0]);
        Minor = Number(parts[1]);
        BuildNumber = parts.Length > 2 ? Number(parts[2]) : -1;
    }

    public int Major { get; }

    public int Minor { get; }

    public int BuildNumber { get; }

    private (int, int, int) Order => (Major, Minor, BuildNumber);

    /// <summary>For texts from outside, where a slip must not keep the game from starting: an unreadable one counts as none.</summary>
    public static GameVersion ReadOrEmpty(string? version)
    {
        try
        {
            return new GameVersion(version);
        }
        catch (Exception exception) when (exception is FormatException or OverflowException)
        {
            Log.Exception(exception);
            return new GameVersion(null);
        }
    }

    public static bool operator <(GameVersion a, GameVersion b) => a.Order.CompareTo(b.Order) < 0;

    public static bool operator >(GameVersion a, GameVersion b) => b < a;

    private static int Number(string part) => int.Parse(part, NumberStyles.Integer, CultureInfo.InvariantCulture);
}
