using System.Globalization;
using Engine.Reactive;
using Orvat.DeveVudodad.CutScenes;
using Orvat.Framework;
using Orvat.Framework.Gui;
using R3;

namespace Orvat.HollinOfUsko.Settlement.Impl;

/// <summary>Lets the price of the next upgrade float over each building that can have one now, as long as nothing else is going on.</summary>
public sealed class SettlementBuildingPlatesController : FrameworkBehaviour<SettlementModule>
{
    private readonly Dictionary<int, SettlementBuildingPlate> _plates = [];
    private bool _areShown;

    [Inject] private IInstantiator _instantiator = null!;
    [Inject] private SettlementResourcesProvider _resources = null!;
    [Inject] private SettlementModule _settlement = null!;
    [Inject] private IViewStack _viewStack = null!;
    [Inject] private ISettlementUpgradeProcess _upgradeProcess = null!;
    [Inject] private ICutscenePlayer _cutscenePlayer = null!;
    [Inject] private LockedProgressPlate _lockedProgressPlate = null!;

    public void SetupPlate(int buildingId, Vector3 targetPosition)
    {
        var isNew = !_plates.TryGetValue(buildingId, out var plate);
        if (isNew)
        {
            plate = _instantiator.Create(_resources.BuildingPlateViewTemplate, SceneObject).RequireComponent<SettlementBuildingPlate>();
            plate.SceneObject.Name = string.Create(CultureInfo.InvariantCulture, $"BuildingPlate_{buildingId}");
            plate.InitPlate(buildingId);
            _plates.Add(buildingId, plate);
        }
        plate!.Transform.Position = targetPosition;
        // The building came after the prices.
        if (isNew && _areShown)
            ShowPlates();
    }

    /// <summary>Shows the prices, unless the player has something else to look at.</summary>
    public void Refresh()
    {
        if (_viewStack.CurrentGuiItem.CurrentValue is not null || _upgradeProcess.IsUpgradeInProcess.CurrentValue || _cutscenePlayer.IsRunning.CurrentValue)
            HidePlates();
        else
            ShowPlates();
    }

    public void ShowPlates()
    {
        if (!Enabled)
            return;
        _areShown = true;
        var offered = _settlement.State.CurrentAvailableBuildings;
        if (offered is [{ IsEndProgressBuilding: true }])
        {
            _lockedProgressPlate.Show();
            return;
        }
        _lockedProgressPlate.Hide();
        foreach (var upgrade in offered.Where(upgrade => !upgrade.IsEndProgressBuilding))
            if (_plates.TryGetValue(upgrade.BuildingId, out var plate))
                plate.Show(upgrade.Price);
    }

    public void HidePlates()
    {
        if (!Enabled)
            return;
        _areShown = false;
        foreach (var plate in _plates.Values)
            plate.Hide();
    }

    /// <summary>For a lesson to point at.</summary>
    public Transform? GetFirstActivePlate() => _settlement.State.CurrentAvailableBuildings is [var first, ..] ? FindPlate(first.BuildingId) : null;

    /// <summary>None for a building of which nothing stands yet.</summary>
    public Transform? FindPlate(int buildingId) => _plates.GetValueOrDefault(buildingId)?.Transform;

    protected override void OnWake()
    {
        base.OnWake();
        _lockedProgressPlate?.Hide();
    }

    protected override void OnStart()
    {
        _upgradeProcess.IsUpgradeInProcess.Skip(1).Subscribe(_ => Refresh()).AddTo(this);
        _viewStack.CurrentGuiItem.Skip(1).Subscribe(_ => Refresh()).AddTo(this);
        _cutscenePlayer.IsRunning.Skip(1).Subscribe(_ => Refresh()).AddTo(this);
    }
}
