namespace Orvat.Framework.Http;

/// <summary>What follows an address after its question mark. A key comes once.</summary>
public sealed class QueryParams(Dictionary<string, string>? parameters = null)
{
    private readonly Dictionary<string, string> _parameters = parameters ?? [];

    public void Add(string key, string value) => _parameters.Add(key, value);

    public void Add(KeyValuePair<string, string> pair) => Add(pair.Key, pair.Value);

    /// <summary>Begins with the question mark; empty without parameters.</summary>
    public override string ToString() => _parameters.Count == 0
        ? ""
        : $"?{string.Join('&', _parameters.Select(pair => $"{Uri.EscapeDataString(pair.Key)}={Uri.EscapeDataString(pair.Value)}"))}";
}
