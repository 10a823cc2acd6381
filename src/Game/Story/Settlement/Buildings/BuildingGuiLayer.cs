using Orvat.Framework;
using Orvat.Framework.Gui;
using R3;

namespace Orvat.HollinOfUsko.Settlement.Impl;

/// <summary>Names the layer of what floats over the buildings.</summary>
public sealed class BuildingGuiLayer : FrameworkBehaviour<SettlementModule>, IGuiLayerId
{
    private readonly ReactiveProperty<int> _id = new(-1);

    [Inject] private SettlementModule _settlement = null!;

    public ReadOnlyReactiveProperty<int> Id => _id;

    protected override void OnWake()
    {
        base.OnWake();
        if (Container is not null)
            _id.Value = _settlement.BuildingPlatesLayer;
    }
}
