using Orvat.Framework.Assets;

namespace Orvat.Framework.Loader.Impl;

public static class AssetBindings
{
    /// <summary>Binds a data asset that is read when somebody first needs it, and not with the context that names it.</summary>
    public static void BindAsset<T>(this Container container, IAssetReference<T> reference) where T : DataAsset => container.Bind<T>().ToMethod(services =>
        services.Resolve<IAssets>().GetAsset(reference) ?? throw new InvalidOperationException($"The {typeof(T).Name} can't be read"));
}
