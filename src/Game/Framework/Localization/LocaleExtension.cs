/*
 * Writes a text into a locale only where it differs, and tells whether it was added, replaced or
 * left alone. IsEqualValue compares without changing the locale.
 */
namespace Orvat.Framework.Localization.Impl;

/// <summary>For tools that bring a locale up to date key by key.</summary>
public static class LocaleExtension
{
    public static void UpdateValue(this ILocale locale, string key, string value) => locale.UpdateValueWithResult(key, value);

    /// <summary>A blank text changes nothing.</summary>
    public static LocaleUpdateResult UpdateValueWithResult(this ILocale locale, string key, string value)
    {
        if (string.IsNullOrWhiteSpace(value))
            return LocaleUpdateResult.Unchanged;
        if (!locale.TryGetValue(key, out var known))
        {
            locale.Add(key, value);
            return LocaleUpdateResult.Added;
        }
        // An equal text is not written again, so Updated stands for a real change.
        if (known == value)
            return LocaleUpdateResult.Unchanged;
        locale[key] = value;
        return LocaleUpdateResult.Updated;
    }

    public static bool IsEqualValue(this ILocale locale, string key, string value)
    {
        // An absent key leaves known null in a dictionary-backed locale, so a non-null value
        // counts as unequal and is logged.
        locale.TryGetValue(key, out var known);
        if (known == value)
            return true;
        Log.Error($"Value is not equals key {key}, values: {known} , {value}");
        return false;
    }
}
