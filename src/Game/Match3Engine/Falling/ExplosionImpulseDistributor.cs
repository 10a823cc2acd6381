/*
 * Pushes the chips near the centre of an explosion according to its settings, and offers an event
 * that carries a slot and a vector. The template of cells and the list of slots to ignore are
 * optional and null by default.
 */
using Orvat.DeveVudodad.Match3.Impl.Core;
using Orvat.DeveVudodad.Match3.Impl.Core.Items.Bombs;

namespace Orvat.DeveVudodad.Match3.Impl;

/// <summary>Pushes the chips around an explosion.</summary>
public sealed class ExplosionImpulseDistributor(Slots slots, MatchThreeSettings settings)
{
    public event Action<Slot, Vector3>? OnExplosionImpulseTouchedSlot;

    public void AddImpulseToNearChipsByExplosionSettings(
        Int2 center, ExplosionSettings explosionSettings, List<Int2>? roundTemplate = null, List<Slot>? ignoredPos = null) =>
        throw new NotImplementedException();
}
