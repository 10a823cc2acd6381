using R3;

namespace Orvat.Framework.Gui.Impl;

/// <summary>
/// Knows what is seen of the HUD. States of windows and scenes and the screen that has the focus say it here; the scene's
/// <see cref="Hud"/> and all <see cref="HudObject"/>s follow.
/// </summary>
public sealed class HudManager
{
    private readonly ReactiveProperty<IReadOnlyCollection<HudVisibleViewData>?> _visibleHudObjects = new([]);
    private readonly Dictionary<int, IHudObject> _registeredHudObjects = [];
    private CancellationTokenSource? _nextFrameVisibleViewsUpdate;

    /// <summary>None at all means everything, an empty list nothing.</summary>
    public ReadOnlyReactiveProperty<IReadOnlyCollection<HudVisibleViewData>?> VisibleHudObjects => _visibleHudObjects;

    /// <summary>Those that have a name. Asked in each frame, so it makes nothing.</summary>
    public Dictionary<int, IHudObject>.ValueCollection RegisteredHudObjects => _registeredHudObjects.Values;

    public bool IsHudDependsOnFocus => true;

    public void SetVisibleHudObjects(IReadOnlyCollection<HudVisibleViewData>? visibleHudObjects) => _visibleHudObjects.Value = visibleHudObjects;

    /// <summary>What the state does not name stays as it is.</summary>
    public void Apply(HudState state) => SetVisibleHudObjects(
    [
        .. (_visibleHudObjects.Value ?? []).Where(view => !state.ContainsKey(view.HudElementId)),
        .. state.Keys.Where(id => state[id].Visible).Select(id => new HudVisibleViewData { HudElementId = id, IsUntouchableElement = !state[id].Interactable }),
    ]);

    /// <summary>While the focus goes from one screen to the next, several may ask: only the last of a frame is heard, if its screen is still there.</summary>
    public void SetVisibleHudObjectsNextFrame(IReadOnlyCollection<HudVisibleViewData>? visibleHudObjects, CancellationToken screen)
    {
        _nextFrameVisibleViewsUpdate?.Cancel();
        _nextFrameVisibleViewsUpdate = CancellationTokenSource.CreateLinkedTokenSource(screen);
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
