using Google.Protobuf;
using Orvat.HollinOfUsko.Localization.Data;

namespace Orvat.HollinOfUsko.Localization;

/// <summary>The development locale.</summary>
public sealed class DevProtoLocale : KeptLocale<DevLocale>, IDevProtoLocale
{
    public int LanguageId => -1;

    protected override MessageParser<DevLocale> Parser => DevLocale.Parser;

    public void ChangeStateForKey(string key, LocaleStringState state) => Kept.ChangeStateForKey(key, state);

    public Dictionary<string, string> GetStringsWithState(LocaleStringState state) => Kept.GetStringsWithState(state);
}
