using Engine.UI;

namespace Orvat.HollinOfUsko.Gui.Impl;

/// <summary>Gives the labels of a row letters of one size: the largest with which all of them fit.</summary>
public sealed class EqualLetters : Component
{
    /// <summary>Without any, those that are made below it, also when they are made anew.</summary>
    [Authored] private Text[] _labels = [];

    private bool _areMadeBelow;

    /// <summary>As large as they would be by themselves.</summary>
    private Dictionary<Text, float> _sizes = [];

    /// <summary>What was fitted last. Words change with the language only, and their room with the window's shape.</summary>
    private (string Word, Vector2 Room)[] _fitted = [];

    protected override void OnWake() => _areMadeBelow = _labels.Length == 0;

    protected override void OnLateUpdate()
    {
        if (_areMadeBelow && (_labels.Length == 0 || _labels.Any(label => label.IsDestroyed || !label.SceneObject.IsActive)))
            (_labels, _fitted) = ([.. SceneObject.GetComponentsInChildren<Text>()], []);
        if (_labels.Length > 0)
            MakeEqual();
    }

    private void MakeEqual()
    {
        if (_fitted.Length == 0)
            Remember();
        var isFitted = true;
        for (var i = 0; i < _labels.Length; i++)
        {
            var current = (_labels[i].Value, ((RectTransform)_labels[i].Transform).Rect.Size);
            isFitted &= _fitted[i] == current;
            _fitted[i] = current;
        }
        if (isFitted)
            return;
        foreach (var label in _labels)
            label.Size = _sizes[label];
        var size = _labels.Min(Fit);
        foreach (var label in _labels)
            label.Size = size;
    }

    private void Remember()
    {
        _sizes = _labels.ToDictionary(label => label, label => _sizes.GetValueOrDefault(label, label.Size));
        _fitted = new (string, Vector2)[_labels.Length];
    }

    private static float Fit(Text label)
    {
        _ = label.Layout;
        return label.FittedSize;
    }
}
