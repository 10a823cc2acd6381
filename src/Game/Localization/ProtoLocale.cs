using System.Collections;
using System.Diagnostics.CodeAnalysis;
using Orvat.Framework.Localization;
using Orvat.HollinOfUsko.Localization.Data;

namespace Orvat.HollinOfUsko.Localization;

/// <summary>The texts of one language, read when they are first needed. One that is not in the build has no texts.</summary>
public sealed class ProtoLocale : ProtoLocaleStreamingData, IProtoLocale
{
    private Locale? _locale;

    public int Count => Kept.Count;

    public IEnumerable<string> Keys => Kept.Keys;

    public IEnumerable<string> Values => Kept.Values;

    private Locale Kept => _locale ??= LoadData() ?? new Locale();

    public string this[string key]
    {
        get => Kept[key];
        set => Kept[key] = value;
    }

    public bool ContainsKey(string key) => Kept.ContainsKey(key);

    public bool TryGetValue(string key, [MaybeNullWhen(false)] out string value) => Kept.TryGetValue(key, out value);

    public void Add(string key, string value) => Kept.Add(key, value);

    public void Override(string[] keys, string[] values) => Kept.Override(keys, values);

    public IEnumerator<KeyValuePair<string, string>> GetEnumerator() => Kept.GetEnumerator();

    IEnumerator IEnumerable.GetEnumerator() => GetEnumerator();
}
