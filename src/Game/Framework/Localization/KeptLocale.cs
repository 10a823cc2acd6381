using System.Collections;
using System.Diagnostics.CodeAnalysis;
using Google.Protobuf;
using Orvat.Framework;
using Orvat.Framework.Localization;

namespace Orvat.HollinOfUsko.Localization;

/// <summary>A locale that came with the program, read when it is first needed. One that is not in the build has no texts.</summary>
public abstract class KeptLocale<T> : ProtoStreamingData<T>, ILocale where T : class, ILocale, IMessage<T>, new()
{
    private T? _locale;

    public int Count => Kept.Count;

    public IEnumerable<string> Keys => Kept.Keys;

    public IEnumerable<string> Values => Kept.Values;

    protected T Kept => _locale ??= LoadData() ?? new T();

    public string this[string key]
    {
        get => ((ILocale)Kept)[key];
        set => Kept[key] = value;
    }

    public bool ContainsKey(string key) => Kept.ContainsKey(key);

    public bool TryGetValue(string key, [MaybeNullWhen(false)] out string value) => Kept.TryGetValue(key, out value);

    public void Add(string key, string value) => Kept.Add(key, value);

    public void Override(string[] keys, string[] values) => Kept.Override(keys, values);

    public IEnumerator<KeyValuePair<string, string>> GetEnumerator() => Kept.GetEnumerator();

    IEnumerator IEnumerable.GetEnumerator() => GetEnumerator();
}
