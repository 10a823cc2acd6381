using Orvat.DeveVudodad.Match3.Impl.Core;
using Orvat.DeveVudodad.Match3.Impl.Core.Items.Bombs;

namespace Orvat.DeveVudodad.Match3.Impl;

/// <summary>Pushes the chips around an explosion.</summary>
public sealed class ExplosionImpulseDistributor(Slots slots, MatchThreeSettings settings)
{
    public event Action<Slot, Vector3>? OnExplosionImpulseTouchedSlot;

    public void AddImpulseToNearChipsByExplosionSettings(
        Int2 center, ExplosionSettings explosionSettings, List<Int2>? roundTemplate = null, List<Slot>? ignoredPos = null)
    {
        if (!settings.IsExplosionImpulsesEnabled)
            return;
        var corner = center - Int2.One * explosionSettings.ExplosionRadius;
        for (var x = 0; x < explosionSettings.ImpulseMatrixSize; x++)
        {
            for (var y = 0; y < explosionSettings.ImpulseMatrixSize; y++)
            {
                var position = corner + new Int2(x, y);
                if (position == center
                    || !slots.TryGetSlot(position, out var slot)
                    || roundTemplate?.Contains(position) == true
                    || ignoredPos?.Contains(slot) == true)
                    continue;
                var impulse = new Vector3(explosionSettings.ImpulseMatrix[x, y], 0);
                OnExplosionImpulseTouchedSlot?.Invoke(slot, impulse);
                if (!slot.IsUnderHiddenArea && !slot.IsContentBlockImpulse())
                    slot.Chip.OrNone()?.AddImpulse(impulse);
            }
        }
    }
}
