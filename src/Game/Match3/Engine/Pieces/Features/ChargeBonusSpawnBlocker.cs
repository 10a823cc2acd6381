using Orvat.DeveVudodad.Match3.Impl.Core.Items;

namespace Orvat.DeveVudodad.Match3.Impl.Core.Features;

/// <summary>Closes its slot to the charging bonus.</summary>
public sealed class ChargeBonusSpawnBlocker : BaseSlotModifier;
