using Engine.UI;

namespace Orvat.Framework.InputModule.Impl;

/// <summary>Lets others know when a drag of its object begins and ends.</summary>
public sealed class DragHandlerComponent : Component, IDragBegin, IDragEnd
{
    public event Action<PointerEvent>? OnBeginDragEvent;

    public event Action<PointerEvent>? OnEndDragEvent;

    public void OnDragBegin(PointerEvent what) => OnBeginDragEvent?.Invoke(what);

    public void OnDragEnd(PointerEvent what) => OnEndDragEvent?.Invoke(what);
}
