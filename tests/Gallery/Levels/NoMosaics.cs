/*
 * Reports that no mosaic is marked to be destroyed.
 */
using Orvat.DeveVudodad.Match3.Impl;

namespace Gallery.Levels;

internal sealed class NoMosaics : IMosaicsSystem
{
    public bool IsAnyMosaicMarkedForDestroy() => false;
}
