namespace Engine.UI;

/// <summary>Asks for layouts and reads what elements want.</summary>
public static class Layout
{
    /// <summary>Lays out the rectangle and all below it before the call returns.</summary>
    public static void RebuildNow(RectTransform rect) => LayoutQueue.Rebuild(rect);

    /// <summary>Lays out, once at the end of the frame, the outermost group that the rectangle takes part in.</summary>
    public static void MarkForRebuild(RectTransform rect) => LayoutQueue.Mark(rect);

    public static float GetMin(RectTransform rect, LayoutAxis axis) => Math.Max(0, GetSize(rect, axis).Min);

    public static float GetPreferred(RectTransform rect, LayoutAxis axis)
    {
        var size = GetSize(rect, axis);
        return Math.Max(0, Math.Max(size.Min, size.Preferred));
    }

    public static float GetFlexible(RectTransform rect, LayoutAxis axis) => Math.Max(0, GetSize(rect, axis).Flexible);

    /// <summary>The wishes of all elements on the rectangle's object; each part comes from the highest priority that names it.</summary>
    public static LayoutSize GetSize(RectTransform rect, LayoutAxis axis)
    {
        var min = new Wish();
        var preferred = new Wish();
        var flexible = new Wish();
        var components = rect.SceneObject.Components;
        for (var i = 0; i < components.Count; i++)
        {
            if (components[i] is not ILayoutElement { IsRunning: true } element)
                continue;
            var size = element.GetLayoutSize(axis);
            min.Add(size.Min, element.LayoutPriority);
            preferred.Add(size.Preferred, element.LayoutPriority);
            flexible.Add(size.Flexible, element.LayoutPriority);
        }
        return new LayoutSize(min.Value, preferred.Value, flexible.Value);
    }

    private struct Wish()
    {
        private int _priority = int.MinValue;

        public float Value { get; private set; } = -1;

        public void Add(float value, int priority)
        {
            if (value < 0 || priority < _priority)
                return;
            Value = priority == _priority ? Math.Max(Value, value) : value;
            _priority = priority;
        }
    }
}
