using Orvat.Framework;
using Orvat.Framework.InputModule.Impl;
using Orvat.Framework.Scenes;

namespace Orvat.HollinOfUsko.Settlement.Impl;

/// <summary>Lets the player look around. It shows what is being built, and afterwards what can be, if nothing of it is in view.</summary>
public sealed class SettlementCamera : FrameworkBehaviour<SettlementModule>
{
    /// <summary>Of the part that the buttons leave free: what lies at its very edge is not seen well.</summary>
    private const float SeenWell = 0.9f;
    private const float SecondsToLook = 0.5f;

    /// <summary>What stands when there is nothing left to build.</summary>
    private static readonly Rect AllRoofs = new(-6, -5.4f, 12, 9);
    private const float SecondsOverRoofs = 2.6f;

    /// <summary>From the top of a building to the middle of a view that leaves room for the panels above it, and for what is said below it.</summary>
    private static readonly Vector3 BelowBuilding = new(0, -1.5f, 0);

    [Inject] private SettlementModule _settlement = null!;
    [Inject] private ISettlementUpgradeProcess _upgradeProcess = null!;
    [Inject] private SettlementBuildingPlatesController _platesController = null!;
    [Inject] private IScenes _scenes = null!;

    private DraggableCamera _camera = null!;

    /// <summary>Until it is over, the player can't look elsewhere.</summary>
    public async ValueTask ShowOffers()
    {
        _camera.IsDragAllowed = _camera.IsZoomAllowed = false;
        LookForOffers();
        await Wait.Seconds(SecondsToLook, cancellation: DestroyToken);
        _camera.IsDragAllowed = _camera.IsZoomAllowed = true;
    }

    protected override void OnStart()
    {
        _camera = SceneObject.RequireComponent<DraggableCamera>();
        _camera.IsDragAllowed = _camera.IsZoomAllowed = true;
        _upgradeProcess.OnNewUpgradeProcessStarted += LookAt;
        _settlement.OnNewUpgradeProcessCompleted += OnUpgraded;
        LookAround().Forget();
    }

    protected override void OnDestroy()
    {
        if (_settlement is not null)
            _settlement.OnNewUpgradeProcessCompleted -= OnUpgraded;
    }

    private async Task LookAround()
    {
        await Wait.While(() => _scenes.IsLoading, DestroyToken);
        LookForOffers();
    }

    private void LookAt(ISettlementBuilding building)
    {
        if (_platesController.FindPlate(building.BuildingId) is { } place)
            _camera.MoveTo(place.Position + BelowBuilding);
    }

    private void OnUpgraded(ISettlementBuilding building)
    {
        if (_settlement.State.CurrentAvailableBuildings is [{ IsEndProgressBuilding: true }])
            _camera.GlideTo(AllRoofs, SecondsOverRoofs);
        else
            LookForOffers();
    }

    private void LookForOffers()
    {
        var places = _settlement.State.CurrentAvailableBuildings.Select(upgrade => _platesController.FindPlate(upgrade.BuildingId)).OfType<Transform>().ToList();
        if (places.Count > 0 && !places.Exists(place => _camera.IsBetweenButtons(place.Position, SeenWell)))
            _camera.MoveTo(places[0].Position);
    }
}
