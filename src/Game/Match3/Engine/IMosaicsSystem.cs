namespace Orvat.DeveVudodad.Match3.Impl;

/// <summary>Questions of the engine about the mosaics of a level.</summary>
public interface IMosaicsSystem
{
    bool IsAnyMosaicMarkedForDestroy();
}
