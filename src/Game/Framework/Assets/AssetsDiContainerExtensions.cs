using Orvat.Framework.Assets.Impl;

namespace Orvat.Framework.Assets;

public static class AssetsDiContainerExtensions
{
    /// <summary>All content is installed with the game, so there is nothing to download and nothing more to bind.</summary>
    public static Container BindAssetsModule(this Container container)
    {
        container.BindAll<AssetsDatabaseProvider>();
        return container;
    }
}
