using Orvat.DeveVudodad.Match3.Impl.Core;

namespace Orvat.HollinOfUsko.Match3.Impl;

/// <summary>Comes in from the left and takes the whole row.</summary>
public sealed class HorizontalBoosterNode : LinearBoosterNode
{
    protected override Slot? GetBlowCenterSlot(Slot selected) => _slots.All.Where(slot => slot.Y == selected.Y).MinBy(slot => slot.X);

    protected override Vector3 GetSpawnEffectPosition(Slot slot) =>
        new(GameCamera.camera!.ScreenToWorld(Vector2.Zero).X + _spawnEffectOffset.X, slot.Transform.Position.Y + _spawnEffectOffset.Y, _spawnEffectOffset.Z);
}
