/*
 * Registers the language map, the development locale, the localizer and the localization module.
 * Localizer takes the first two in its constructor, and LocalizationModule takes an ILocalizer.
 */
using Orvat.Framework.Localization.Impl;
using Orvat.HollinOfUsko.Localization.Impl;

namespace Orvat.HollinOfUsko.Localization;

public static class LocalizationBindings
{
    /// <summary>The language settings are bound by whoever stores them.</summary>
    public static void BindLocalization(this Container container, LanguageMap languages, DevProtoLocale? devLocale)
    {
        container.Bind<ILocaleProvider>().ToInstance(languages);
        // May be null, as the constructor of Localizer marks this dependency optional.
        container.Bind<IDevLocale>().ToInstance(devLocale);
        container.BindAll<Localizer>();
        container.BindAll<LocalizationModule>();
    }
}
