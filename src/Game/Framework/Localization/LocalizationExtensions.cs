using Orvat.HollinOfUsko.Localization.Data;

namespace Orvat.Framework.Localization;

public static class LocalizationExtensions
{
    /// <summary>The text in the present language, for what will be gone before the player can change it.</summary>
    public static string GetText(this ILocalization localization, string key) => localization.GetLocalizedReactiveProperty(key).CurrentValue;

    /// <summary>The text with values in its places, and the forms that its counts ask for.</summary>
    public static string Format(this ILocalization localization, string key, params ReadOnlySpan<object?> values) =>
        string.Format(new PluralFormat((Language)localization.CurrentLanguageId.CurrentValue), localization.GetText(key), values);
}
