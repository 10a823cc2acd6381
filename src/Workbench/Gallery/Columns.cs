using System.Numerics;
using Engine;

namespace Workbench.Gallery;

/// <summary>Puts each child into the column that is shortest so far, with as many columns as the width holds.</summary>
public sealed class Columns : Component
{
    private Vector2 _arrangedFor;

    [Authored]
    public float ColumnWidth { get; set; } = 640;

    [Authored]
    public float Gap { get; set; } = 24;

    /// <summary>Already the first picture shows every section in its place.</summary>
    protected override void OnEnable() => Arrange();

    protected override void OnLateUpdate() => Arrange();

    private void Arrange()
    {
        var rect = (RectTransform)Transform;
        if (_arrangedFor == rect.Size)
            return;
        var heights = new float[Math.Max(1, (int)((rect.Size.X - Gap) / (ColumnWidth + Gap)))];
        var left = (rect.Size.X - heights.Length * (ColumnWidth + Gap) + Gap + ColumnWidth) / 2;
        foreach (var child in SceneObject.Children)
        {
            var section = (RectTransform)child.Transform;
            var column = Array.IndexOf(heights, heights.Min());
            section.AnchorMin = section.AnchorMax = new Vector2(0, 1);
            section.AnchoredPosition = new Vector2(left + column * (ColumnWidth + Gap), -Gap - heights[column] - section.Size.Y / 2);
            heights[column] += section.Size.Y + Gap;
        }
        rect.SetSize(new Vector2(rect.Size.X, heights.Max() + Gap));
        _arrangedFor = rect.Size;
    }
}
