using Orvat.DeveVudodad.Match3.Impl.Core.Items;

namespace Orvat.DeveVudodad.Match3.Impl.Core.Features;

/// <summary>Closes its slot to the bonuses of amulets.</summary>
public sealed class AmuletBombSpawnBlocker : BaseSlotModifier;

/// <summary>Marks a slot in which charging bonuses, such as the rainbow ball, should not appear.</summary>
public sealed class ChargeBonusSpawnBlocker : BaseSlotModifier;
