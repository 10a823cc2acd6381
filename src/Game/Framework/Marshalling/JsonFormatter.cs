/*
 * Walks the text once, keeping the nesting depth and whether the position is inside a string, and
 * adds breaks and spaces only outside strings. Whitespace that is already there is copied as it
 * stands.
 */
using System.Text;

namespace Orvat.Framework;

/// <summary>Lays compact JSON out over lines, for people who read logs. It checks nothing.</summary>
public static class JsonFormatter
{
    private const int IndentWidth = 4;

    public static string Format(string text)
    {
        var formatted = new StringBuilder(text.Length * 2);
        var level = 0;
        var isInString = false;
        for (var i = 0; i < text.Length; i++)
        {
            var character = text[i];
            // An opening quote sets the flag first and is copied by the branch below; a closing
            // one clears it and reaches the default case. Either way it is written once.
            if (character == '"' && !IsEscaped(text, i))
                isInString = !isInString;
            if (isInString)
            {
                formatted.Append(character);
                continue;
            }
            switch (character)
            {
                case '{' or '[':
                    // The level rises before the break, so the content sits one step deeper. An
                    // empty pair still spans three lines, the middle one holding only spaces.
                    BreakLine(formatted.Append(character), ++level);
                    break;
                case '}' or ']':
                    // The level falls first, which puts the closing bracket under the line that
                    // opened it. This relies on balanced brackets.
                    BreakLine(formatted, --level).Append(character);
                    break;
                case ',':
                    BreakLine(formatted.Append(character), level);
                    break;
                case ':':
                    formatted.Append(": ");
                    break;
                default:
                    formatted.Append(character);
                    break;
            }
        }
        return formatted.ToString();
    }

    private static StringBuilder BreakLine(StringBuilder text, int level) => text.AppendLine().Append(' ', level * IndentWidth);

    /// <summary>An odd number of backslashes before a quote makes it part of the string.</summary>
    private static bool IsEscaped(string text, int quote)
    {
        // With one backslash the distance is 1 and the quote is escaped; with two it is 2, an
        // escaped backslash, and the quote ends the string.
        var start = quote;
        while (start > 0 && text[start - 1] == '\\')
            start--;
        return (quote - start) % 2 == 1;
    }
}
