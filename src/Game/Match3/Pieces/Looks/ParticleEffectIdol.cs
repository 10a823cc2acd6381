using Orvat.DeveVudodad.Match3.Impl.Core;
using Orvat.DeveVudodad.Match3.Impl.Core.Items;

namespace Orvat.HollinOfUsko.Match3.Impl;

/// <summary>Bursts in the middle of the idol that it belongs to.</summary>
public sealed class ParticleEffectIdol : ParticleEffect
{
    [Authored] private IItemGridSize? _targetIdol = null;

    public override void Launch()
    {
        Transform.Position += IdolCenter.OffsetOf(_targetIdol, Match3SceneSubmodule.M3Settings);
        base.Launch();
    }
}
