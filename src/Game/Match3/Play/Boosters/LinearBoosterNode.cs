using Orvat.DeveVudodad.Match3.Impl.Core;
using Orvat.DeveVudodad.Match3.Impl.Core.BlowPatterns;
using Orvat.DeveVudodad.Match3.Impl.Core.Items;
using Orvat.DeveVudodad.Match3.Impl.Core.Items.Bombs;

namespace Orvat.HollinOfUsko.Match3.Impl;

/// <summary>Blows a pattern of slots, as a bonus does.</summary>
public class LinearBoosterNode : BaseDamageBoosterNode
{
    [Authored] protected Vector3 _spawnEffectOffset = default;
    [Authored] private BlowPattern _blowPattern = new();
    [Authored] private List<Side> _blowWaveSides = [];
    [Authored] private BasePatternBombExploder? _exploder = null;
    [Authored] private ExplosionSettings _explosionSettings = new();
    [Authored] private bool _isHitIgnoreLastMatchDate = false;

    protected override void OnSlotSelected(Slot slot)
    {
        if (IsWindowInTheWay || !CanBeUsed || slot.IsBlockedForUseBooster)
            return;
        if (slot.IsImaginary)
        {
            Cancel();
            return;
        }
        // Asked before the booster counts as used.
        if (slot.IsUnderHiddenArea && !IsEnergyFieldBoundary(slot))
            Refuse(slot);
        else if (_exploder is null)
            Log.Exception(new InvalidOperationException("#LinearBooster# The exploder template is missing"));
        else if (GetBlowCenterSlot(slot) is not { } center)
            Log.Exception(new InvalidOperationException($"#LinearBoosterNode# unable to GetBlowCenterSlot for linear booster from slot \"{slot}\""));
        else if (_blowPattern.GetPoints(_slots, center.position).Exists(position => _slots[position] is { IsImaginary: false } hit && CanHit(hit)))
            Play(center, GetSpawnEffectPosition(center));
        else
            Refuse(slot);
    }

    protected virtual Slot? GetBlowCenterSlot(Slot selected) => selected;

    protected virtual Vector3 GetSpawnEffectPosition(Slot slot) => slot.Transform.Position;

    protected override void PlayLogic(Slot center, Vector3 position)
    {
        BeginImpact(center);
        var hit = CreateHit(center, _isHitIgnoreLastMatchDate);
        var exploder = _content.Emit(_exploder!);
        exploder.Init(
            null, center, _explosionSettings, _blowPattern, 0, 0, _blowWaveSides, _chipDestroyingEffect, position, hit, hit,
            isChipDestroyingEffectBlocked: true, needInvokeDestroyingEvents: true);
        exploder.Explode();
    }
}

/// <summary>Comes in from the left and takes the whole row.</summary>
public sealed class HorizontalBoosterNode : LinearBoosterNode
{
    protected override Slot? GetBlowCenterSlot(Slot selected) => _slots.All.Where(slot => slot.Y == selected.Y).MinBy(slot => slot.X);

    protected override Vector3 GetSpawnEffectPosition(Slot slot) =>
        new(GameCamera.camera!.ScreenToWorld(Vector2.Zero).X + _spawnEffectOffset.X, slot.Transform.Position.Y + _spawnEffectOffset.Y, _spawnEffectOffset.Z);
}

/// <summary>Comes down from above and takes the whole column.</summary>
public sealed class VerticalBoosterNode : LinearBoosterNode
{
    protected override Slot? GetBlowCenterSlot(Slot selected) => _slots.All.Where(slot => slot.X == selected.X).MaxBy(slot => slot.Y);

    protected override Vector3 GetSpawnEffectPosition(Slot slot) =>
        new(slot.Transform.Position.X + _spawnEffectOffset.X, GameCamera.camera!.ScreenToWorld(Screen.Size).Y + _spawnEffectOffset.Y, _spawnEffectOffset.Z);
}
