using System.Globalization;
using Engine.UI;
using Orvat.Framework;

namespace Orvat.HollinOfUsko.Settlement.Impl;

/// <summary>Writes how many levels of the settlement are completed.</summary>
public sealed class SettlementLevelText : FrameworkBehaviour<ISettlement>
{
    [Inject] private ISettlement _settlement = null!;

    [Authored] private Text _text = null!;

    protected override void OnStart() => _text.Value = _settlement.CurrentSettlementLevel.ToString(CultureInfo.InvariantCulture);
}
