using System.Collections;
using System.Diagnostics.CodeAnalysis;

namespace Orvat.HollinOfUsko.Localization.Data;

public sealed partial class DevLocale : IDevLocale
{
    /// <summary>How far a text is that was just put in.</summary>
    private const LocaleStringState NewState = LocaleStringState.Dev;

    public int Count => Data.Count;

    public IEnumerable<string> Keys => Data.Keys;

    public IEnumerable<string> Values => Data.Values.Select(pair => pair.Value);

    /// <summary>Setting a text keeps its state; the key must be there.</summary>
    public string this[string key]
    {
        get => Data[key].Value;
        set => Data[key].Value = value;
    }

    public bool ContainsKey(string key) => Data.ContainsKey(key);

    public bool TryGetValue(string key, [MaybeNullWhen(false)] out string value)
    {
        value = Data.TryGetValue(key, out var pair) ? pair.Value : null;
        return value is not null;
    }

    public void Add(string key, string value) => Data.Add(key, new StateValuePair { State = NewState, Value = value });

    public void Override(string[] keys, string[] values)
    {
        for (var i = 0; i < keys.Length; i++)
            Data[keys[i]] = new StateValuePair { State = NewState, Value = values[i] };
    }

    public void ChangeStateForKey(string key, LocaleStringState state)
    {
        if (Data.TryGetValue(key, out var pair))
            pair.State = state;
        else
            Log.Error("Attempt to change state for nonexistent key.");
    }

    public void ChangeValueForKey(string key, string value)
    {
        if (Data.TryGetValue(key, out var pair))
            pair.Value = value;
        else
            Log.Error("Attempt to change value for nonexistent key.");
    }

    public LocaleStringState GetStringState(string key) => Data.TryGetValue(key, out var pair)
        ? pair.State
        : throw new NullReferenceException("Dev Locale: Attempt to get state for nonexistent key.");

    public Dictionary<string, string> GetStringsWithState(LocaleStringState state) =>
        Data.Where(entry => entry.Value.State == state).ToDictionary(entry => entry.Key, entry => entry.Value.Value);

    public IEnumerator<KeyValuePair<string, string>> GetEnumerator() =>
        Data.Select(entry => KeyValuePair.Create(entry.Key, entry.Value.Value)).GetEnumerator();

    IEnumerator IEnumerable.GetEnumerator() => GetEnumerator();
}
