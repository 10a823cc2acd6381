using Engine.UI;

namespace Orvat.Framework.Gui.Impl;

/// <summary>Fills the room around it: the cells of its grid are as large as their number allows, in as many columns as suits that best.</summary>
public sealed class GrowingGrid : Component
{
    [Authored] private float _largestScale = 1.7f;

    private GridLayoutGroup _grid = null!;
    private (Vector2 Room, int Count) _last;

    protected override void OnWake() => _grid = SceneObject.RequireComponent<GridLayoutGroup>();

    protected override void OnLateUpdate()
    {
        var count = 0;
        for (var i = 0; i < SceneObject.Children.Count; i++)
            if (SceneObject.Children[i].IsActive)
                count++;
        var current = (((RectTransform)SceneObject.Parent!.Transform).Size, count);
        if (current == _last || count == 0)
            return;
        _last = current;
        // Side by side before one below the other.
        var (columns, scale) = Enumerable.Range(1, _last.Count).Reverse().Select(number => (number, GetScale(number))).MaxBy(choice => choice.Item2);
        _grid.Columns = columns;
        Transform.LocalScale = new Vector3(scale, scale, 1);
        ((RectTransform)Transform).SetSize(_last.Room / scale);
    }

    private float GetScale(int columns)
    {
        var lines = new Vector2(columns, (_last.Count + columns - 1) / columns);
        var fit = _last.Room / (lines * (_grid.CellSize + _grid.Spacing) - _grid.Spacing);
        return Math.Min(_largestScale, Math.Min(fit.X, fit.Y));
    }
}
