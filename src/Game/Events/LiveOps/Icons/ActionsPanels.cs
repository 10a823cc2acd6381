namespace Orvat.DeveVudodad.LiveOps.Impl;

/// <summary>All places with icons of events. Who points at one waits until none of them moves.</summary>
public sealed class ActionsPanels
{
    private readonly HashSet<ActionsPanel> _panels = [];

    public void Register(ActionsPanel panel) => _panels.Add(panel);

    public void Unregister(ActionsPanel panel) => _panels.Remove(panel);

    /// <summary>New icons are to be seen there, and the place itself is not at rest yet.</summary>
    public bool IsAnyAwaitedAt(Transform place) =>
        _panels.Any(panel => panel is { HasArrivals: true, IsVisible: false } && panel.SceneObject.Root == place.SceneObject.Root);

    public bool IsAnyExpanding() => _panels.Any(panel => panel.IsExpanding);
}
