using Engine.UI;
using Orvat.Framework;
using Orvat.Framework.Analytics;

namespace Orvat.HollinOfUsko.Settlement.Impl;

/// <summary>The settlement as it is seen from the city: the more levels it has, the more houses.</summary>
public sealed class SettlementCityView : FrameworkBehaviour<SettlementModule>
{
    [Inject] private SettlementModule _settlement = null!;
    [Inject] private IInstantiator _instantiator = null!;

    /// <summary>By level. The last one is for all beyond.</summary>
    [Authored] private List<SceneObject> _templates = [];

    protected override void OnStart() => _instantiator.Create(_templates[Math.Min(_settlement.CurrentSettlementLevel, _templates.Count - 1)], SceneObject);
}

/// <summary>The way to the settlement over the map.</summary>
public sealed class OpenSettlementClickHandler : FrameworkBehaviour<SettlementModule>, IPointerClick
{
    [Inject] private SettlementModule _module = null!;

    public void OnPointerClick(PointerEvent what) => _module.OpenSettlement(new DataProvider(new WindowMetaData("map")));
}

/// <summary>Takes no taps before the settlement can be reached.</summary>
public sealed class SettlementColliderLockerByProgress : FrameworkBehaviour<SettlementModule>
{
    [Inject] private SettlementModule _settlement = null!;

    [Authored] private BoxCollider _collider = null!;

    protected override void OnWake()
    {
        base.OnWake();
        _collider.Enabled = _settlement is { IsTriggerLevelCompleted: true };
    }
}
