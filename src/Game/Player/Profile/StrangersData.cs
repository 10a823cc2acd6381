using System.Globalization;

namespace Orvat.DeveVudodad.UserAvatars;

/// <summary>What other players sent about themselves may be anything: it is read so that no board breaks.</summary>
public static class StrangersData
{
    /// <summary>Rows have only so much room.</summary>
    public const int LongestName = 16;

    public static string ReadName(string? name)
    {
        // A row has one line.
        name = string.Concat((name ?? "").Select(letter => char.IsControl(letter) || letter is '\u2028' or '\u2029' ? ' ' : letter)).Trim();
        if (name.Length <= LongestName)
            return name;
        return name[..(char.IsHighSurrogate(name[LongestName - 1]) ? LongestName - 1 : LongestName)];
    }

    public static int ReadNumber(string? text, int otherwise) =>
        int.TryParse(text, NumberStyles.AllowLeadingSign, CultureInfo.InvariantCulture, out var number) ? number : otherwise;
}
