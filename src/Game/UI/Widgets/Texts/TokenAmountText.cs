using Orvat.DeveVudodad.Tokens;
using Orvat.Framework.Gui;
using Orvat.Framework.Localization;

namespace Orvat.HollinOfUsko.Gui.Impl;

public static class TokenAmountText
{
    /// <summary>So many of a token, or for how long.</summary>
    public static string FormatAmount(this ILocalization localization, IToken token, int amount) =>
        token is IHavingTimer and not IRecoverable ? localization.FormatDuration(amount) : token.ValueToString(amount);

    private static string FormatDuration(this ILocalization localization, int minutes)
    {
        var (hours, rest) = (minutes / 60, minutes % 60);
        return string.Join(' ', new[] { (TimeLeftText.HoursKey, hours), (TimeLeftText.MinutesKey, rest) }
            .Where(part => part.Item2 > 0).Select(part => string.Format(localization.GetText(part.Item1), part.Item2)));
    }
}
