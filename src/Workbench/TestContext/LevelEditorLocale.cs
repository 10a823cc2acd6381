using Orvat.Framework.Localization;
using Orvat.HollinOfUsko.Localization;

namespace Tests.Context.Scripts;

/// <summary>Texts for scenes that need none: each language is the same, and empty.</summary>
public sealed class LevelEditorLocale : Dictionary<string, string>, ILocaleProvider, ILocale
{
    public ILocale GetLocale(int languageId) => this;

    public IProtoLocale? GetProtoLocale(int languageId) => null;

    public int[] GetLanguageIds() => [];

    public ProtoLocale[] GetLocales() => [];

    public void Override(string[] keys, string[] values)
    {
    }
}
