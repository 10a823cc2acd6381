using R3;

namespace Orvat.Framework.Gui.Impl;

/// <summary>Tells the objects of the HUD which of them the focused screen wants, and knows those that have a name.</summary>
public sealed class HudManager
{
    private readonly ReactiveProperty<IReadOnlyCollection<HudVisibleViewData>?> _visibleHudObjects = new([]);
    private readonly Dictionary<int, IHudObject> _registeredHudObjects = [];
    private CancellationTokenSource? _nextFrameVisibleViewsUpdate;

    /// <summary>None at all means everything, an empty list nothing.</summary>
    public ReadOnlyReactiveProperty<IReadOnlyCollection<HudVisibleViewData>?> VisibleHudObjects => _visibleHudObjects;

    public bool IsHudDependsOnFocus => true;

    public void SetVisibleHudObjects(IReadOnlyCollection<HudVisibleViewData>? visibleHudObjects) => _visibleHudObjects.Value = visibleHudObjects;

    /// <summary>While the focus goes from one screen to the next, several may ask: only the last of a frame is heard.</summary>
    public void SetVisibleHudObjectsNextFrame(IReadOnlyCollection<HudVisibleViewData>? visibleHudObjects)
    {
        _nextFrameVisibleViewsUpdate?.Cancel();
        _nextFrameVisibleViewsUpdate = new CancellationTokenSource();
        Update(_nextFrameVisibleViewsUpdate.Token).Forget();

        async ValueTask Update(CancellationToken cancellation)
        {
            await Wait.NextUpdate(cancellation);
            SetVisibleHudObjects(visibleHudObjects);
        }
    }

    public void RegisterHudObject(int id, IHudObject hudObject)
    {
        if (_registeredHudObjects.ContainsKey(id))
            Log.Exception(new ArgumentException($"HUD Element with id: {id} is already registered - {hudObject}"));
        _registeredHudObjects[id] = hudObject;
    }

    public void UnregisterHudObject(int id)
    {
        if (!_registeredHudObjects.Remove(id))
            Log.Exception(new ArgumentException($"HUD Element with id: {id} is not registered!"));
    }
}
