namespace Orvat.Framework.Localization;

public static class LocalizationExtensions
{
    /// <summary>The text in the present language, for what will be gone before the player can change it.</summary>
    public static string GetText(this ILocalization localization, string key) => localization.GetLocalizedReactiveProperty(key).CurrentValue;
}
