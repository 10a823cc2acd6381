using Orvat.Framework;
using Orvat.Framework.Assets;

namespace Orvat.HollinOfUsko.RemoteConfigs
{
    public sealed partial class AssetsRemoteConfig : IAssetsRemoteConfig, IBundlesModuleConfig
    {
        /// <summary>Whether somebody has packs for this game. Nobody does as it is delivered.</summary>
        public bool HasPacks => ManifestHash.Length > 0 && AssetsStorageUrls.Any(url => SafeAddress.IsSafe(url, "#Packs#"));

        /// <summary>Some countries have a mirror of their own, and nothing else is reached from there.</summary>
        public IEnumerable<string> GetStorageUrls(string country) =>
            CountryStorageUrls.TryGetValue(country.ToUpperInvariant(), out var mirror) ? [mirror] : AssetsStorageUrls;

        bool IBundlesModuleConfig.IsPrioritizedLoading => UseLoadingPriority == true;
    }
}

namespace Orvat.Framework.Assets
{
    /// <summary>How packs are fetched ahead.</summary>
    public interface IBundlesModuleConfig
    {
        /// <summary>Above 0, each change of scene looks what can be fetched.</summary>
        int PreloadQuestsCapacity { get; }

        bool IsPrioritizedLoading { get; }
    }
}
