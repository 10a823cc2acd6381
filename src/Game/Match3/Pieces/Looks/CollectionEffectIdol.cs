using Orvat.DeveVudodad.Match3.Impl.Core;
using Orvat.DeveVudodad.Match3.Impl.Core.Items;

namespace Orvat.HollinOfUsko.Match3.Impl;

/// <summary>Flies off from the middle of the idol that it belongs to.</summary>
public sealed class CollectionEffectIdol : CollectionEffect
{
    [Authored] private IItemGridSize? _collectedIdol = null;

    public override void Launch()
    {
        Transform.Position += IdolCenter.OffsetOf(_collectedIdol, Match3SceneSubmodule.M3Settings);
        startPosition = Transform.Position;
        base.Launch();
    }
}
