namespace Orvat.Framework.Assets;

/// <summary>What the server says about downloading content.</summary>
public interface IAssetsRemoteConfig
{
    /// <summary>In seconds.</summary>
    int RequestTimeout { get; }

    string ManifestHash { get; }
}
