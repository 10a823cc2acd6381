using System.Globalization;
using Orvat.Framework;

namespace Orvat.HollinOfUsko.Settlement.Impl;

/// <inheritdoc cref="ISettlementBuildingsController"/>
public sealed class SettlementBuildingsController : FrameworkBehaviour<SettlementModule>, ISettlementBuildingsController
{
    private readonly Dictionary<int, IBuildingSlot> _slots = [];

    [Inject] private SettlementModule _settlement = null!;
    [Inject] private SettlementBuildingPlatesController _platesController = null!;
    [Inject] private SettlementProgressBar _progressBar = null!;
    [Inject] private SettlementFlyingExperienceEffectHolder _flyingExperience = null!;

    private bool _isInitialized;

    /// <summary>Where experience flies to.</summary>
    public Transform? TargetTransformForAnimation { get; private set; }

    private SettlementState State => _settlement.State;

    public async Task ShowNewBasements()
    {
        await Wait.Until(() => _isInitialized, DestroyToken);
        await OnSlots(State.CurrentActiveBasementsIds, slot => slot.ShowBasement());
    }

    public Task ShowBuildingUpgrade(IUpgradeBuildingBalance upgradeBalance) =>
        FindSlot(upgradeBalance.BuildingId)?.ShowBuildingUpgrade(upgradeBalance.BuildingStateId) ?? Task.CompletedTask;

    public Task ShowExperienceFlying(int buildingId) =>
        FindSlot(buildingId) is { } slot ? _flyingExperience.SendExpToHud(slot.SceneObject.Transform, TargetTransformForAnimation) : Task.CompletedTask;

    public void SetActivityForAllBuildingsSlotsColliders(bool isActive)
    {
        foreach (var slot in _slots.Values)
            slot.SetBuildingViewColliderActivity(isActive);
    }

    protected override void OnStart() => Initialize().Forget();

    protected override void OnDestroy()
    {
        if (_settlement is not null)
            State.OnMaxUpgradableBuildingsCountManuallyChanged -= LimitTaps;
    }

    /// <summary>Ends as soon as all have ended. One that fails leaves the others alone.</summary>
    private static Task OnAll(IEnumerable<IBuildingSlot> slots, Func<IBuildingSlot, Task> action)
    {
        return Task.WhenAll(slots.ToArray().Select(Run));

        async Task Run(IBuildingSlot slot)
        {
            try
            {
                await action(slot);
            }
            catch (Exception exception) when (exception is not OperationCanceledException)
            {
                Log.Exception(exception);
            }
        }
    }

    private Task OnSlots(IEnumerable<int> buildingIds, Func<IBuildingSlot, Task> action) =>
        OnAll(buildingIds.Select(FindSlot).OfType<IBuildingSlot>(), action);

    private async Task Initialize()
    {
        State.OnMaxUpgradableBuildingsCountManuallyChanged += LimitTaps;
        TargetTransformForAnimation = _progressBar.TargetTransformForAnimation;
        foreach (var slot in SceneObject.GetComponentsInChildren<IBuildingSlot>(includeInactive: true))
            _slots[slot.BuildingId] = slot;
        await OnAll(_slots.Values.Where(slot => State.IsBuildingActive(slot.BuildingId)), slot => slot.InitBuilding(State.GetBuildingStateId(slot.BuildingId)));
        await OnSlots(State.CurrentActiveBasementsIds, slot => slot.InitBasement());
        await OnAll(_slots.Values.Where(slot => !slot.IsBasementOrBuildingViewExist), slot => slot.InitDefaultView());
        _isInitialized = true;
        _platesController.Refresh();
    }

    /// <summary>While a lesson offers less than usual, only that can be tapped.</summary>
    private void LimitTaps()
    {
        foreach (var slot in _slots.Values)
            slot.SetBuildingViewColliderActivity(State.IsAbleToUpgradeBuilding(slot.BuildingId, out _));
    }

    private IBuildingSlot? FindSlot(int buildingId)
    {
        if (_slots.TryGetValue(buildingId, out var slot))
            return slot;
        Log.Error(string.Create(CultureInfo.InvariantCulture, $"Unable to find building slot for building id:\"{buildingId}\""));
        return null;
    }
}
