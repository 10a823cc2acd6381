using Engine.UI;

namespace Orvat.HollinOfUsko.Gui.Impl;

/// <summary>Makes a bubble wider for words that would otherwise stand in it in small letters.</summary>
public sealed class BubbleWidth : Component
{
    private const float Step = 20;

    /// <summary>What is only a little smaller looks the same.</summary>
    private const float EnoughOfSize = 0.9f;

    [Authored] private RectTransform _body = null!;
    [Authored] private Text _label = null!;

    /// <summary>With this it still fits into the narrowest window, wherever its tail is.</summary>
    [Authored] private float _most = 480;
    [Authored] private PopupWindowPositioner? _positioner = null;

    private float _usual;
    private string _words = "";

    protected override void OnWake() => _usual = _body.SizeDelta.X;

    protected override void OnLateUpdate()
    {
        if (_label.Value == _words)
            return;
        _words = _label.Value;
        SetWidth(_usual);
        for (var width = _usual + Step; width <= _most && !IsEasyToRead(); width += Step)
            SetWidth(width);
        _positioner?.SetPosition();
    }

    private bool IsEasyToRead()
    {
        _ = _label.Layout;
        return _label.FittedSize >= _label.Size * EnoughOfSize;
    }

    private void SetWidth(float width) => _body.SizeDelta = _body.SizeDelta with { X = width };
}
