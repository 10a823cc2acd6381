using Orvat.DeveVudodad.Match3.Impl;
using Orvat.DeveVudodad.Match3.Impl.Core;
using Orvat.Framework;

namespace Orvat.HollinOfUsko.Match3.Impl;

/// <summary>Stands at an outer corner of the board, whatever its shape: at an end of the top or the bottom row.</summary>
public sealed class FieldCorner : FrameworkBehaviour<Slots>
{
    [Inject] private Slots _slots = null!;
    [Inject] private MatchThreeSettings _settings = null!;
    [Authored] private Side _side = Side.TopLeft;

    protected override void OnEnable()
    {
        var outwards = SideUtils.ToInt2(_side);
        if (_slots.All.FindAll(slot => !slot.IsImaginary).MaxBy(slot => (slot.Y * outwards.y, slot.X * outwards.x)) is not { } corner)
            return;
        Transform.Position = (corner.Transform.Position + new Vector3(outwards.ToVector2() * _settings.SlotSize / 2, 0)) with { Z = Transform.Position.Z };
    }
}
