using Orvat.DeveVudodad.Match3.Impl.Core;

namespace Orvat.HollinOfUsko.LevelWindows.Impl;

/// <summary>What boards lie on at a place, in the stead of the usual ground.</summary>
public sealed class PlaceGround : Component
{
    [Authored] private ILiveContent _ground = null!;

    public ILiveContent Ground => _ground;
}
