using Orvat.Framework;
using Orvat.Framework.Gui;

namespace Orvat.HollinOfUsko.Settlement.Impl;

/// <summary>A tap on a building opens the window of its next upgrade, unless something else is going on.</summary>
public sealed class ShowUpgradeWindowSettlementBuildingTapLogic : FrameworkBehaviour<SettlementModule>, ISettlementBuildingTapLogic
{
    [Inject] private SettlementModule _settlement = null!;
    [Inject] private SettlementResourcesProvider _resources = null!;
    [Inject] private IViewStack _viewStack = null!;
    [Inject] private ISettlementUpgradeProcess _upgradeProcess = null!;

    private bool _windowShowInProgress;

    public event Action<int>? OnBuildingClicked;

    public void OnBuildingTap(int buildingId)
    {
        OnBuildingClicked?.Invoke(buildingId);
        if (!_windowShowInProgress && !_upgradeProcess.IsUpgradeInProcess.CurrentValue && _settlement.IsAbleToUpgradeBuilding(buildingId, out var upgrade))
            ShowWindow(upgrade).Forget();
    }

    private async Task ShowWindow(IUpgradeBuildingBalance upgrade)
    {
        _windowShowInProgress = true;
        try
        {
            var texts = _resources.GetSettlementCharacterUpgradeData(upgrade.BuildingId, upgrade.BuildingStateId);
            await _viewStack.ShowModalView(new ViewData(_resources.UpgradeStartWindow, LayersId.Windows, new DataProvider(upgrade, texts)));
        }
        finally
        {
            _windowShowInProgress = false;
        }
    }
}
