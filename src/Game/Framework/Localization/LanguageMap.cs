using Orvat.Framework;
using Orvat.Framework.Assets.Impl;
using Orvat.Framework.Localization;
using Orvat.HollinOfUsko.Localization.Data;

namespace Orvat.HollinOfUsko.Localization;

/// <summary>The languages that the game speaks.</summary>
public sealed class LanguageMap : IdMapAsset<ProtoLocale>, ILocaleProvider
{
    public override Type AttributeType => typeof(LanguageAttribute);

    public ILocale? GetLocale(int languageId)
    {
        var locale = Find(languageId)?.LoadData();
        // What a pack doesn't say in a language it says in English.
        foreach (var texts in InstalledPacks.ReadTexts(languageId).Concat(InstalledPacks.ReadTexts((int)Language.En)))
            foreach (var (key, text) in Locale.Parser.ParseFrom(texts).Data)
                locale?.Data.TryAdd(key, text);
        return locale;
    }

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
