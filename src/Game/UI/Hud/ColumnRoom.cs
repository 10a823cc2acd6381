using Engine.UI;
using Orvat.Framework.Gui.Impl;

namespace Orvat.HollinOfUsko.Gui;

/// <summary>Lets a column of icons end above the buttons that stand below it.</summary>
public sealed class ColumnRoom : Component
{
    [Authored] private AnimatedLayoutGroup _column = null!;

    /// <summary>What lies in it without a height has gone.</summary>
    [Authored] private RectTransform _below = null!;
    [Authored] private float _gap = 12;

    protected override void OnLateUpdate()
    {
        // On its way in or out the panel has another size.
        if (Transform.LocalScale != Vector3.One)
            return;
        var column = (RectTransform)_column.Transform;
        var floor = float.MinValue;
        foreach (var place in _below.SceneObject.Children)
            if (place is { IsActive: true, Transform: RectTransform { Size.Y: > 0 } rect })
                floor = Math.Max(floor, column.ToLocal(rect.LocalToWorld(new Vector3(rect.Rect.Max, 0))).Y);
        _column.MaxLength = floor > float.MinValue ? MathF.Round(column.Rect.Max.Y - floor - _gap) : float.MaxValue;
    }
}
