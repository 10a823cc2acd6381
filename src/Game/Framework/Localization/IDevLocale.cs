using Orvat.Framework.Localization;
using Orvat.HollinOfUsko.Localization.Data;

namespace Orvat.HollinOfUsko.Localization;

/// <summary>A locale that knows how far the work on each of its texts is.</summary>
public interface IDevLocale : ILocale
{
    void ChangeStateForKey(string key, LocaleStringState state);

    Dictionary<string, string> GetStringsWithState(LocaleStringState state);
}
