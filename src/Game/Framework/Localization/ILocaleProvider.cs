using Orvat.Framework.Localization;

namespace Orvat.HollinOfUsko.Localization;

/// <summary>Knows where the texts of each language are.</summary>
public interface ILocaleProvider
{
    /// <summary>The language's texts, read anew with each call; none for a language that is not there.</summary>
    ILocale? GetLocale(int languageId);

    IProtoLocale? GetProtoLocale(int languageId);

    int[] GetLanguageIds();

    ProtoLocale[] GetLocales();
}
