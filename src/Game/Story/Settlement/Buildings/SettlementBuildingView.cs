namespace Orvat.HollinOfUsko.Settlement.Impl;

/// <summary>Marks where the price of the next upgrade floats.</summary>
public sealed class PlatePositionHandler : Component;

/// <summary>What is seen on a plot: the empty ground, a building site, or one state of the building.</summary>
public sealed class SettlementBuildingView : Component
{
    [Authored] private float delayBeforeAppearShow = 0;

    private List<ISettlementBuildingAppearUpgradeView>? _appearUpgradeViews;
    private List<ISettlementBuildingHideUpgradeView>? _hideUpgradeViews;

    public Vector3 PlatePosition
    {
        get
        {
            if (SceneObject.GetComponentsInChildren<PlatePositionHandler>(includeInactive: true) is [var marker, ..])
                return marker.Transform.Position;
            Log.Error($"Unable to find plate position handler for {SceneObject.Name}. Put one into its template by hand.");
            return Transform.Position;
        }
    }

    public void SetBuildingViewColliderActivity(bool isActive)
    {
        if (GetComponent<BoxCollider>() is { } collider)
            collider.Enabled = isActive;
    }

    /// <summary>Ends with the last of its effects.</summary>
    public async Task ShowAppearUpgradeViews()
    {
        if (delayBeforeAppearShow > 0)
            await Wait.Seconds(delayBeforeAppearShow, cancellation: DestroyToken);
        _appearUpgradeViews ??= [.. SceneObject.GetComponentsInChildren<ISettlementBuildingAppearUpgradeView>(includeInactive: true)];
        await Task.WhenAll(_appearUpgradeViews.Select(view => view.Show()));
    }

    /// <summary>The view is gone afterwards.</summary>
    public async Task ShowHideUpgradeViews()
    {
        try
        {
            _hideUpgradeViews ??= [.. SceneObject.GetComponentsInChildren<ISettlementBuildingHideUpgradeView>(includeInactive: true)];
            await Task.WhenAll(_hideUpgradeViews.Select(view => view.Show()));
        }
        finally
        {
            this.OrNone()?.SceneObject.Destroy();
        }
    }
}
