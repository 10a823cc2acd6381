namespace Orvat.HollinOfUsko.Localization;

/// <summary>The language that the player chose.</summary>
public interface ILocalizationSettings
{
    int LanguageId { get; set; }

    /// <summary>The language's English name.</summary>
    string LanguageName { get; }

    /// <summary>Two capital letters, as servers know the language.</summary>
    string LanguageCode { get; }
}
