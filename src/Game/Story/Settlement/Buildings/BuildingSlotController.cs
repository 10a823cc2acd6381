using System.Globalization;
using Orvat.Framework;
using Orvat.Framework.Assets;
using Orvat.HollinOfUsko.Settlement.Data;

namespace Orvat.HollinOfUsko.Settlement.Impl;

/// <inheritdoc cref="IBuildingSlot"/>
public sealed class BuildingSlotController : FrameworkBehaviour<SettlementModule>, IBuildingSlot
{
    [Inject] private IAssets _assets = null!;
    [Inject] private IInstantiator _instantiator = null!;
    [Inject] private ISettlementBuildingTapLogic _tapLogic = null!;
    [Inject] private SettlementBuildingPlatesController _platesController = null!;

    [Authored] private BuildingId buildingId = default;
    [Authored] private AssetReference<SceneObject> defaultViewTemplate = new();
    [Authored] private AssetReference<SceneObject> basementViewTemplate = new();

    /// <summary>By state.</summary>
    [Authored] private List<AssetReference<SceneObject>> buildingViewsTemplates = [];

    private SettlementBuildingView? _currentDefaultView;
    private SettlementBuildingView? _currentBasementView;
    private SettlementBuildingView? _currentBuildingView;

    public int BuildingId => (int)buildingId;

    public bool IsBasementOrBuildingViewExist => _currentBasementView.Exists() || _currentBuildingView.Exists();

    public void SetBuildingViewColliderActivity(bool isActive)
    {
        _currentBasementView.OrNone()?.SetBuildingViewColliderActivity(isActive);
        _currentDefaultView.OrNone()?.SetBuildingViewColliderActivity(isActive);
        _currentBuildingView.OrNone()?.SetBuildingViewColliderActivity(isActive);
    }

    public async Task InitDefaultView() => _currentDefaultView = await Create(defaultViewTemplate);

    public async Task InitBasement()
    {
        _currentBasementView = await Create(basementViewTemplate);
        if (_currentBasementView is null)
            Log.Error($"Basement is null for slot {SceneObject.Name}");
        else
            Wire(_currentBasementView);
    }

    public async Task InitBuilding(int stateId)
    {
        if (stateId < 0 || stateId >= buildingViewsTemplates.Count)
        {
            Log.Error(string.Create(CultureInfo.InvariantCulture,
                $"Buildings count {SceneObject.Name} \"{buildingViewsTemplates.Count}\" less then upgrades \"{stateId}\""));
            return;
        }
        if (await Create(buildingViewsTemplates[stateId]) is not { } view)
            return;
        _currentBuildingView = view;
        Wire(view);
    }

    public async Task ShowBasement()
    {
        var isNew = !_currentBasementView.Exists();
        if (isNew)
            await InitBasement();
        // Without a building site the empty plot stays.
        if (_currentBasementView.Exists())
            _currentDefaultView.OrNone()?.ShowHideUpgradeViews().Forget();
        if (isNew && _currentBasementView.OrNone() is { } basement)
            await basement.ShowAppearUpgradeViews();
    }

    public async Task ShowBuildingUpgrade(int stateId)
    {
        var former = _currentBuildingView.OrNone();
        await InitBuilding(stateId);
        if (_currentBuildingView.OrNone() is not { } current || current == former)
            return;
        var changes = new List<Task> { current.ShowAppearUpgradeViews() };
        if (stateId == 0 && _currentBasementView.OrNone() is { } basement)
            changes.Add(basement.ShowHideUpgradeViews());
        if (former is not null)
            changes.Add(former.ShowHideUpgradeViews());
        await Task.WhenAll(changes);
    }

    private async Task<SettlementBuildingView?> Create(AssetReference<SceneObject> reference)
    {
        if (reference.AssetId.Length == 0 || await _assets.CreateAssetLoadingProcess(reference, null, DestroyToken) is not { } template || IsDestroyed)
            return null;
        return _instantiator.Create(template, SceneObject).RequireComponent<SettlementBuildingView>();
    }

    /// <summary>Makes a view answer taps, and puts the building's price over it.</summary>
    private void Wire(SettlementBuildingView view)
    {
        view.GetComponent<SlotTapHandler>()?.SetData(new DataProvider(new Action(() => _tapLogic.OnBuildingTap(BuildingId))));
        _platesController.SetupPlate(BuildingId, view.PlatePosition);
    }
}

/// <summary>The place of the entry that ends the balance: nothing is ever built there.</summary>
public sealed class LockedSettlementBuildingSlotController : Component, IBuildingSlot
{
    public int BuildingId => (int)Data.BuildingId.LockedBuilding;

    public bool IsBasementOrBuildingViewExist => true;

    public void SetBuildingViewColliderActivity(bool isActive)
    {
    }

    public Task ShowBasement() => Task.CompletedTask;

    public Task InitBasement() => Task.CompletedTask;

    public Task ShowBuildingUpgrade(int stateId) => Task.CompletedTask;

    public Task InitDefaultView() => Task.CompletedTask;

    public Task InitBuilding(int stateId) => Task.CompletedTask;
}
