namespace Orvat.Framework.Assets;

/// <summary>Names an asset of a kind by its id, without loading it.</summary>
public interface IAssetReference<T> : IAssetReference;
