using System.Collections;
using System.Diagnostics.CodeAnalysis;
using Google.Protobuf;
using Orvat.Framework;
using Orvat.HollinOfUsko.Localization.Data;

namespace Orvat.HollinOfUsko.Localization;

/// <summary>The development locale, read when it is first needed. One that is not in the build has no texts.</summary>
public sealed class DevProtoLocale : ProtoStreamingData<DevLocale>, IDevProtoLocale
{
    private DevLocale? _locale;

    public int LanguageId => -1;

    public int Count => Kept.Count;

    public IEnumerable<string> Keys => Kept.Keys;

    public IEnumerable<string> Values => Kept.Values;

    protected override MessageParser<DevLocale> Parser => DevLocale.Parser;

    private DevLocale Kept => _locale ??= LoadData() ?? new DevLocale();

    public string this[string key]
    {
        get => Kept[key];
        set => Kept[key] = value;
    }

    public bool ContainsKey(string key) => Kept.ContainsKey(key);

    public bool TryGetValue(string key, [MaybeNullWhen(false)] out string value) => Kept.TryGetValue(key, out value);

    public void Add(string key, string value) => Kept.Add(key, value);

    public void Override(string[] keys, string[] values) => Kept.Override(keys, values);

    public void ChangeStateForKey(string key, LocaleStringState state) => Kept.ChangeStateForKey(key, state);

    public Dictionary<string, string> GetStringsWithState(LocaleStringState state) => Kept.GetStringsWithState(state);

    public IEnumerator<KeyValuePair<string, string>> GetEnumerator() => Kept.GetEnumerator();

    IEnumerator IEnumerable.GetEnumerator() => GetEnumerator();
}
