namespace Orvat.Framework.Localization;

/// <summary>A label that shows the text of a key.</summary>
public interface ILocalizationText
{
    void UpdateLocaleKey(string localeKey);
}
