namespace Engine.UI;

/// <summary>Brings events to the components that handle them.</summary>
/// <example><code>Events.Send(target, click, static (IPointerClick handler, PointerEvent what) => handler.OnPointerClick(what));</code></example>
public static class Events
{
    /// <summary>Tells all handlers on one object, and answers whether there was any.</summary>
    public static bool Send<THandler, TEvent>(SceneObject? target, TEvent what, Action<THandler, TEvent> tell) where THandler : class
    {
        if (!target.Exists() || !target.IsActive)
            return false;
        var isHandled = false;
        var components = target.Components;
        for (var i = 0; i < components.Count; i++)
        {
            if (components[i] is not THandler handler || !components[i].IsRunning)
                continue;
            isHandled = true;
            try
            {
                tell(handler, what);
            }
            catch (Exception exception)
            {
                Log.Exception(exception);
            }
        }
        return isHandled;
    }

    /// <summary>Tells the nearest object at or above the given one that handles the event, and answers which it was.</summary>
    public static SceneObject? SendUp<THandler, TEvent>(SceneObject? from, TEvent what, Action<THandler, TEvent> tell) where THandler : class
    {
        var target = FindHandler<THandler>(from);
        return Send(target, what, tell) ? target : null;
    }

    /// <summary>The nearest object at or above the given one that handles such events.</summary>
    public static SceneObject? FindHandler<THandler>(SceneObject? from) where THandler : class
    {
        for (var at = from.OrNone(); at is not null; at = at.Parent)
            if (Handles<THandler>(at))
                return at;
        return null;
    }

    private static bool Handles<THandler>(SceneObject at) where THandler : class
    {
        if (!at.IsActive)
            return false;
        var components = at.Components;
        for (var i = 0; i < components.Count; i++)
            if (components[i] is THandler && components[i].IsRunning)
                return true;
        return false;
    }
}
