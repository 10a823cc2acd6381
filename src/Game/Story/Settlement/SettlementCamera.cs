using Orvat.Framework;
using Orvat.Framework.InputModule.Impl;
using Orvat.Framework.Scenes;

namespace Orvat.HollinOfUsko.Settlement.Impl;

/// <summary>Lets the player look around. It shows what is being built, and afterwards what can be, as far as that isn't in view.</summary>
public sealed class SettlementCamera : FrameworkBehaviour<SettlementModule>
{
    private const float SecondsToLook = 0.5f;

    /// <summary>What stands when there is nothing left to build.</summary>
    private static readonly Rect AllRoofs = new(-6, -5.4f, 12, 9);
    private const float SecondsOverRoofs = 2.6f;

    /// <summary>What a price and the building below it take up, around the tip that points there.</summary>
    private static readonly Rect Offer = new(-1, -1.5f, 2, 2.6f);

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

    /// <summary>As many at once as the screen has room for.</summary>
    private void LookForOffers()
    {
        var offers = _settlement.State.CurrentAvailableBuildings.Select(upgrade => _platesController.FindPlate(upgrade.BuildingId)).OfType<Transform>()
            .Select(place => new Rect(Offer.Min + place.Position.AsVector2(), Offer.Size)).ToList();
        if (offers.Count == 0)
            return;
        var (view, count) = (offers[0], 1);
        foreach (var offer in offers.Skip(1))
        {
            var both = Rect.FromMinMax(Vector2.Min(view.Min, offer.Min), Vector2.Max(view.Max, offer.Max));
            if (_camera.CanShow(both))
                (view, count) = (both, count + 1);
        }
        if (offers.Count(_camera.IsBetweenButtons) < count)
            _camera.GlideTo(view, SecondsToLook, _camera.CameraSize);
    }
}
