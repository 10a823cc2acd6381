/*
 * Reports no mosaic as marked, without looking at any.
 */
using Orvat.DeveVudodad.Match3.Impl;

namespace Orvat.HollinOfUsko.Match3.Impl;

public sealed class MockMosaicsSystem : IMosaicsSystem
{
    public bool IsAnyMosaicMarkedForDestroy() => false;
}
