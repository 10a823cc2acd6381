using Orvat.DeveVudodad.Match3.Impl.Core;

namespace Orvat.HollinOfUsko.Match3.Impl;

/// <summary>Comes down from above and takes the whole column.</summary>
public sealed class VerticalBoosterNode : LinearBoosterNode
{
    protected override Slot? GetBlowCenterSlot(Slot selected) => _slots.All.Where(slot => slot.X == selected.X).MaxBy(slot => slot.Y);

    protected override Vector3 GetSpawnEffectPosition(Slot slot) =>
        new(slot.Transform.Position.X + _spawnEffectOffset.X, GameCamera.camera!.ScreenToWorld(Screen.Size).Y + _spawnEffectOffset.Y, _spawnEffectOffset.Z);
}
