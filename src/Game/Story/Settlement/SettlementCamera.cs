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

    /// <summary>The price alone. In low windows the foot of a building may lie outside, rather than the price of another one.</summary>
    private static readonly Rect Price = new(-1, -0.2f, 2, 1.3f);

    /// <summary>From the middle of the view to the top of a building: there is room for what is said below it.</summary>
    private const float AboveMiddle = 1.5f;

    /// <summary>Between the top of a building and the panels above it, at least.</summary>
    private const float RoomAbove = 0.2f;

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
        _upgradeProcess.OnNewUpgradeProcessStarted += OnUpgradeStarted;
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

    private void OnUpgradeStarted(ISettlementBuilding building)
    {
        if (_platesController.FindPlate(building.BuildingId) is { } place)
            LookAt(place).Forget();
    }

    /// <summary>Its price floats over what stands there, and comes over what is being built as soon as that is loaded.</summary>
    private async Task LookAt(Transform place)
    {
        var former = place.Position;
        var room = _camera.FindHeadroom() - RoomAbove;
        var middle = former - new Vector3(0, Math.Min(AboveMiddle, room), 0);
        _camera.MoveTo(middle);
        await Wait.While(() => place.Exists() && place.Position == former && _upgradeProcess.IsUpgradeInProcess.CurrentValue, DestroyToken);
        if (place.Exists() && place.Position.Y - room > middle.Y)
            _camera.MoveTo(place.Position - new Vector3(0, room, 0));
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
        var places = _settlement.State.CurrentAvailableBuildings.Select(upgrade => _platesController.FindPlate(upgrade.BuildingId)).OfType<Transform>()
            .Select(place => place.Position.AsVector2()).ToList();
        if (places.Count == 0)
            return;
        var (offers, view, count) = Gather(places, Offer);
        if (count < places.Count && Gather(places, Price) is var prices && prices.Count > count)
            (offers, view, count) = prices;
        if (offers.Count(_camera.IsBetweenButtons) < count)
            _camera.GlideTo(view, SecondsToLook, _camera.CameraSize);
        else
            _camera.Keep(view);
    }

    /// <param name="around">What is to be seen around each place.</param>
    /// <returns>All of them, and a view with as many as it can hold.</returns>
    private (List<Rect> Offers, Rect View, int Count) Gather(List<Vector2> places, Rect around)
    {
        var offers = places.ConvertAll(place => new Rect(around.Min + place, around.Size));
        var (view, count) = (offers[0], 1);
        foreach (var offer in offers.Skip(1))
        {
            var both = Rect.FromMinMax(Vector2.Min(view.Min, offer.Min), Vector2.Max(view.Max, offer.Max));
            if (_camera.CanShow(both))
                (view, count) = (both, count + 1);
        }
        return (offers, view, count);
    }
}
