using Orvat.Framework;
using Orvat.Framework.InputModule.Impl;

namespace Orvat.HollinOfUsko.Settlement.Impl;

/// <summary>Lets the player look around, and brings into view what can be built when nothing else there is.</summary>
public sealed class SettlementCamera : FrameworkBehaviour<SettlementModule>
{
    /// <summary>Of the view: what lies at its very edge is not seen well.</summary>
    private const float SeenWell = 0.8f;

    [Inject] private SettlementModule _settlement = null!;
    [Inject] private SettlementBuildingPlatesController _platesController = null!;

    private DraggableCamera _camera = null!;

    protected override void OnStart()
    {
        _camera = SceneObject.RequireComponent<DraggableCamera>();
        _camera.IsDragAllowed = _camera.IsZoomAllowed = true;
        _settlement.OnNewUpgradeProcessCompleted += OnUpgraded;
    }

    protected override void OnDestroy()
    {
        if (_settlement is not null)
            _settlement.OnNewUpgradeProcessCompleted -= OnUpgraded;
    }

    private void OnUpgraded(ISettlementBuilding building)
    {
        var places = _settlement.State.CurrentAvailableBuildings.Select(upgrade => _platesController.FindPlate(upgrade.BuildingId)).OfType<Transform>().ToList();
        if (places.Count > 0 && !places.Exists(place => _camera.IsPointInsideCameraView(place.Position, SeenWell)))
            _camera.MoveTo(places[0].Position);
    }
}
