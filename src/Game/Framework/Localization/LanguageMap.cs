using Orvat.Framework;
using Orvat.Framework.Localization;

namespace Orvat.HollinOfUsko.Localization;

/// <summary>The languages that the game speaks.</summary>
public sealed class LanguageMap : IdMapAsset<ProtoLocale>, ILocaleProvider
{
    public override Type AttributeType => typeof(LanguageAttribute);

    public ILocale? GetLocale(int languageId) => Find(languageId)?.LoadData();

    public IProtoLocale? GetProtoLocale(int languageId) => Find(languageId);

    public int[] GetLanguageIds() => Keys;

    public ProtoLocale[] GetLocales() => Values;

    private ProtoLocale? Find(int languageId)
    {
        if (ContainsKey(languageId))
            return this[languageId];
        Log.Error($"Not found locale {languageId}");
        return null;
    }
}
