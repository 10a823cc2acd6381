/*
 * Turns a language id into a locale completed from installed packs. GetLocale loads the language's
 * own texts, lays the newer pack texts over them, then adds older and English texts only for keys
 * still absent. Lookups by id go through Find, which logs an error and gives null for an id the
 * map lacks.
 */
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
        if (locale is null)
            return null;
        // The indexer overwrites, so of two packs that give the same key the one read last stays.
        foreach (var (key, text) in Read(InstalledPacks.ReadTexts(languageId, areNewer: true)))
            locale.Data[key] = text;
        // What a pack doesn't say in a language it says in English.
        foreach (var (key, text) in Read(new[] { languageId, (int)Language.En }.SelectMany(id => InstalledPacks.ReadTexts(id, areNewer: false).Concat(InstalledPacks.ReadTexts(id, areNewer: true)))))
            locale.Data.TryAdd(key, text);
        return locale;
    }

    public IProtoLocale? GetProtoLocale(int languageId) => Find(languageId);

    public int[] GetLanguageIds() => Keys;

    public ProtoLocale[] GetLocales() => Values;

    /// <summary>
    /// Parses each text only when the loop reaches it, in the order given.
    /// </summary>
    private static IEnumerable<KeyValuePair<string, string>> Read(IEnumerable<byte[]> texts) => texts.SelectMany(text => Locale.Parser.ParseFrom(text).Data);

    private ProtoLocale? Find(int languageId)
    {
        if (ContainsKey(languageId))
            return this[languageId];
        Log.Error($"Not found locale {languageId}");
        return null;
    }
}
