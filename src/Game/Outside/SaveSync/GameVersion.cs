namespace Orvat.DeveVudodad.SaveSync.Impl;

/// <summary>Decides whether this game can read a copy that another version wrote.</summary>
public readonly record struct GameVersion(int Major, int Minor, int Patch) : IComparable<GameVersion>
{
    public static bool operator >=(GameVersion one, GameVersion other) => one.CompareTo(other) >= 0;

    public static bool operator <=(GameVersion one, GameVersion other) => one.CompareTo(other) <= 0;

    public static bool operator >(GameVersion one, GameVersion other) => one.CompareTo(other) > 0;

    public static bool operator <(GameVersion one, GameVersion other) => one.CompareTo(other) < 0;

    /// <exception cref="ArgumentException">The text isn't three whole numbers between dots.</exception>
    public static GameVersion Parse(string? text)
    {
        if (string.IsNullOrWhiteSpace(text))
            throw new ArgumentException("Invalid version");
        var parts = text.Split('.');
        return parts.Length == 3
            ? new GameVersion(Read(parts[0], "major"), Read(parts[1], "minor"), Read(parts[2], "patch"))
            : throw new ArgumentException("Invalid version format. Expected format: X.Y.Z");
    }

    public int CompareTo(GameVersion other) => (Major, Minor, Patch).CompareTo((other.Major, other.Minor, other.Patch));

    public override string ToString() => $"{Major}.{Minor}.{Patch}";

    private static int Read(string part, string name) =>
        int.TryParse(part, out var number) && number >= 0 ? number : throw new ArgumentException($"Invalid {name}: {part}");
}
