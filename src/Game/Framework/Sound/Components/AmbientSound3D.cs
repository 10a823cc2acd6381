namespace Orvat.Framework.Sound.Impl;

/// <summary>A sound that lasts as long as its object and comes from there.</summary>
public sealed class AmbientSound3D : AmbientSound
{
    protected override Transform Source => Transform;
}
