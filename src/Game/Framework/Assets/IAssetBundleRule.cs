namespace Orvat.Framework.Assets;

/// <summary>Chooses bundles by their names.</summary>
public interface IAssetBundleRule
{
    IEnumerable<string> Apply(IEnumerable<string> bundleNames, bool isLoading);

    bool CheckBundleName(string bundleName);
}
