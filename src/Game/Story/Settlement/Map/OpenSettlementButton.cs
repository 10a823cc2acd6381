using Engine.UI;
using Orvat.Framework;
using Orvat.Framework.Analytics;

namespace Orvat.HollinOfUsko.Settlement.Impl;

/// <summary>The way to the settlement over the HUD.</summary>
public sealed class OpenSettlementButton : FrameworkBehaviour<SettlementModule>
{
    [Inject] private SettlementModule _settlement = null!;

    /// <summary>The one beside it if there is none.</summary>
    [Authored] private Button? _button = null;

    protected override void OnWake()
    {
        base.OnWake();
        (_button ??= SceneObject.RequireComponent<Button>()).Clicked += () => _settlement.OpenSettlement(new DataProvider(new WindowMetaData("btn")));
    }
}
