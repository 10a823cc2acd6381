using Newtonsoft.Json;

namespace Orvat.Framework.Assets;

/// <summary>Names a JSON document, and says what it holds.</summary>
public sealed class DocumentReference<T> : AssetReference<TextAsset> where T : class
{
    public static new DocumentReference<T> Parse(string id) => Parse<DocumentReference<T>>(id);

    /// <summary>None if there is no such document. The log names keys that nobody reads.</summary>
    /// <exception cref="JsonException">It holds something else.</exception>
    public T? Read() => Engine.Assets.Load<TextAsset>(AssetId) is { } document ? RecordJson.ReadContent<T>(document.Text, AssetId) : null;
}
