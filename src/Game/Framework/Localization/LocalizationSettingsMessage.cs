/*
 * Gives the stored language as an id, an upper-case code and an English name. LanguageId runs
 * SetValidLanguage before its first answer, while LanguageCode and LanguageName read Language as
 * it stands.
 */
using Orvat.Framework.Settings;

namespace Orvat.HollinOfUsko.Localization.Data;

public sealed partial class LocalizationSettings : ILocalizationSettings, ISettingsPart
{
    /// <summary>
    /// Set by the first check, so later reads of LanguageId return what was assigned without
    /// checking again.
    /// </summary>
    private bool _isValidated;

    /// <summary>The first read replaces a stored language that the game does not speak, or no longer, by English.</summary>
    public int LanguageId
    {
        get
        {
            if (!_isValidated)
                SetValidLanguage();
            return (int)Language;
        }
        set => Language = (Language)value;
    }

    /// <summary>
    /// Built from the enum's member name: Language.De gives DE.
    /// </summary>
    public string LanguageCode => Language.ToString().ToUpperInvariant();

    /// <summary>
    /// Also names languages that SetValidLanguage replaces, such as Dutch; a value without an arm
    /// reads as English.
    /// </summary>
    public string LanguageName => Language switch
    {
        Language.Ru => "Russian",
        Language.De => "German",
        Language.Es => "Spanish",
        Language.Fr => "French",
        Language.It => "Italian",
        Language.Ja => "Japanese",
        Language.Ko => "Korean",
        Language.Nl => "Dutch",
        Language.Pt => "Portuguese",
        Language.Sv => "Swedish",
        Language.Zh => "Chinese",
        Language.Cs => "Czech",
        Language.Pl => "Polish",
        _ => "English",
    };

    public void SetValidLanguage()
    {
        _isValidated = true;
        // A language that is to survive in the settings must stand in this list; a stored Nl, for
        // example, becomes En.
        if (Language is not (Language.En or Language.Ru or Language.De or Language.Es or Language.Fr or Language.It
            or Language.Ja or Language.Ko or Language.Pt or Language.Cs or Language.Pl))
            Language = Language.En;
    }
}
