/*
 * Turns amounts of tokens into text. A token with a timer that isn't recoverable has its amount
 * read as minutes and told in hours and minutes; others format their amount themselves.
 */
using System.Globalization;
using Orvat.DeveVudodad.Tokens;
using Orvat.Framework.Gui;
using Orvat.Framework.Localization;

namespace Orvat.HollinOfUsko.Gui.Impl;

public static class TokenAmountText
{
    private static readonly NumberFormatInfo Digits = new() { NumberGroupSeparator = " " };

    /// <summary>As in "12 345", in all languages.</summary>
    public static string GroupDigits(int amount) => amount.ToString("N0", Digits);

    /// <summary>So many of a token, or for how long.</summary>
    public static string FormatAmount(this ILocalization localization, IToken token, int amount) =>
        token is IHavingTimer and not IRecoverable ? localization.FormatDuration(amount) : token.ValueToString(amount);

    private static string FormatDuration(this ILocalization localization, int minutes)
    {
        // 135 minutes become 2 hours and 15 minutes, 120 only 2 hours. Parts of zero are left out,
        // so 0 gives an empty text.
        var (hours, rest) = (minutes / 60, minutes % 60);
        return string.Join(' ', new[] { (TimeLeftText.HoursKey, hours), (TimeLeftText.MinutesKey, rest) }
            .Where(part => part.Item2 > 0).Select(part => string.Format(localization.GetText(part.Item1), part.Item2)));
    }
}
