using Engine.UI;

namespace Orvat.HollinOfUsko.Gui.Impl;

/// <summary>Gives the labels of a row letters of one size: the largest with which all of them fit.</summary>
public sealed class EqualLetters : Component
{
    [Authored] private Text[] _labels = [];

    private float[] _sizes = [];
    private string _written = "";
    private Vector2 _room;

    protected override void OnWake() => _sizes = [.. _labels.Select(label => label.Size)];

    protected override void OnLateUpdate()
    {
        // Rows are short. Their words change with the language only, and their room with the window's shape.
        var written = string.Join('\n', _labels.Select(label => label.Value));
        var room = _labels.Aggregate(Vector2.Zero, (sum, label) => sum + ((RectTransform)label.Transform).Rect.Size);
        if (written == _written && room == _room)
            return;
        (_written, _room) = (written, room);
        for (var i = 0; i < _labels.Length; i++)
            _labels[i].Size = _sizes[i];
        var size = _labels.Min(Fit);
        foreach (var label in _labels)
            label.Size = size;
    }

    private static float Fit(Text label)
    {
        _ = label.Layout;
        return label.FittedSize;
    }
}
