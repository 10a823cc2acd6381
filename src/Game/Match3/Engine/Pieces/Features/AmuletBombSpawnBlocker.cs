using Orvat.DeveVudodad.Match3.Impl.Core.Items;

namespace Orvat.DeveVudodad.Match3.Impl.Core.Features;

/// <summary>Closes its slot to the bonuses of amulets.</summary>
public sealed class AmuletBombSpawnBlocker : BaseSlotModifier;
