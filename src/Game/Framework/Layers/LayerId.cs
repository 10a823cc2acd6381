namespace Orvat.Framework.Loader.Impl.LayeredContext;

/// <summary>The place of a layer in its context; each layer binds its own.</summary>
public readonly record struct LayerId(int value);
