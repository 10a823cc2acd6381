namespace Orvat.Framework.Loader.Impl;

/// <summary>A file of bindings, for a feature that needs no installer of its own.</summary>
public sealed class BindingsInstaller : SerializedAssetInstaller;
