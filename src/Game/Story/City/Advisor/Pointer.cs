using Orvat.Framework;
using R3;

namespace Orvat.DeveVudodad.Advisor.Impl;

/// <summary>Stands on its target, or where the rectangle around it comes nearest, and turns towards it.</summary>
public sealed class Pointer : Component, IDataConsumer
{
    /// <summary>What turns.</summary>
    [Authored] private Transform? _transform = null;

    private IDisposable? _subscription;

    public void SetData(IDataProvider? dataProvider)
    {
        _subscription?.Dispose();
        _subscription = null;
        if (dataProvider?.GetData<IPointerData>() is { } data)
            _subscription = data.Target.Subscribe(Place);
        else
            Log.Warning($"{SceneObject.Name} : data is null");
    }

    protected override void OnDestroy() => _subscription?.Dispose();

    private void Place(Vector3 target)
    {
        var parent = (RectTransform)Transform.Parent!;
        var (area, place) = (parent.Rect, parent.WorldToLocal(target));
        Transform.LocalPosition = new Vector3(Vector2.Clamp(new Vector2(place.X, place.Y), area.Min, area.Max), 0);
        // On the target itself no way is left that it could show.
        if (area.Contains(new Vector2(place.X, place.Y)))
            return;
        var way = target - Transform.Position;
        (_transform ?? Transform).Angle = MathF.Atan2(way.Y, way.X) * (180 / MathF.PI);
    }
}
