using System.Runtime.CompilerServices;

namespace Engine.UI;

/// <summary>Runs the layout pass for what was marked, and knows all running groups.</summary>
internal static class LayoutQueue
{
    /// <summary>Groups may change each other's room; what is still unsettled after so many rounds waits for the next frame.</summary>
    private const int MostRounds = 8;

    private static readonly List<LayoutGroup> Groups = [];
    private static readonly List<RectTransform> Marked = [];
    private static readonly List<RectTransform> Due = [];
    private static RectTransform? _rebuilding;

    public static void Add(LayoutGroup group) => Groups.Add(group);

    public static void Remove(LayoutGroup group) => Groups.Remove(group);

    public static void Mark(RectTransform rect)
    {
        if (FindRoot(rect) is { } root && root != _rebuilding && !Marked.Contains(root))
            Marked.Add(root);
    }

    public static void Run()
    {
        for (var i = 0; i < Groups.Count; i++)
            if (Groups[i].HaveChildrenChanged())
                Mark(Groups[i].Rect);
        for (var round = 0; round < MostRounds && Marked.Count > 0; round++)
        {
            Due.Clear();
            Due.AddRange(Marked);
            Marked.Clear();
            foreach (var root in Due)
                if (root.Exists() && root.SceneObject.IsActive)
                    Rebuild(root);
        }
    }

    public static void Rebuild(RectTransform root)
    {
        var outer = _rebuilding;
        _rebuilding = root;
        try
        {
            Measure(root.SceneObject, LayoutAxis.Horizontal);
            Place(root.SceneObject, LayoutAxis.Horizontal);
            Measure(root.SceneObject, LayoutAxis.Vertical);
            Place(root.SceneObject, LayoutAxis.Vertical);
        }
        finally
        {
            _rebuilding = outer;
        }
    }

    /// <summary>The outermost rectangle whose layout depends on this one; none where nothing lays it out.</summary>
    private static RectTransform? FindRoot(RectTransform rect)
    {
        var root = HasController(rect.SceneObject, false) ? rect : null;
        for (var parent = rect.SceneObject.Parent; parent is not null && HasController(parent, true); parent = parent.Parent)
            root = (RectTransform)parent.Transform;
        return root;
    }

    private static bool HasController(SceneObject at, bool ofChildren)
    {
        var components = at.Components;
        for (var i = 0; i < components.Count; i++)
            if (components[i] is ILayoutController { IsRunning: true } controller && !(ofChildren && controller is ILayoutSelfController))
                return true;
        return false;
    }

    private static void Measure(SceneObject at, LayoutAxis axis)
    {
        var children = at.Children;
        for (var i = 0; i < children.Count; i++)
            if (children[i].IsActive)
                Measure(children[i], axis);
        var components = at.Components;
        for (var i = 0; i < components.Count; i++)
        {
            if (components[i] is not ILayoutElement { IsRunning: true } element)
                continue;
            if (axis == LayoutAxis.Horizontal)
                element.MeasureHorizontal();
            else
                element.MeasureVertical();
        }
    }

    private static void Place(SceneObject at, LayoutAxis axis)
    {
        Place(at, axis, true);
        Place(at, axis, false);
        var children = at.Children;
        for (var i = 0; i < children.Count; i++)
            if (children[i].IsActive)
                Place(children[i], axis);
    }

    private static void Place(SceneObject at, LayoutAxis axis, bool itself)
    {
        var components = at.Components;
        for (var i = 0; i < components.Count; i++)
        {
            if (components[i] is not ILayoutController { IsRunning: true } controller || controller is ILayoutSelfController != itself)
                continue;
            if (axis == LayoutAxis.Horizontal)
                controller.PlaceHorizontal();
            else
                controller.PlaceVertical();
            if (axis == LayoutAxis.Vertical && controller is LayoutGroup group)
                group.RememberChildren();
        }
    }

    [ModuleInitializer]
    internal static void Register() => RunOnce.BeforeFirstScene(static () =>
    {
        Groups.Clear();
        Marked.Clear();
        Due.Clear();
        _rebuilding = null;
        // The canvases have run it after the late updates already.
        FrameLoop.Subscribe(FramePhase.Settling, Run, FrameOrder.Canvases);
    });
}
