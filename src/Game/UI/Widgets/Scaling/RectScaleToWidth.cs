using Engine.UI;
using Orvat.Framework.InputModule;

namespace Orvat.HollinOfUsko.Gui.Impl;

/// <summary>Scales its rectangle to the width of another one, or of its parent.</summary>
public sealed class RectScaleToWidth : Component
{
    [Inject] private IInput _input = null!;

    [Authored] private RectTransform? _widthSource = null;

    private RectTransform _rect = null!;

    protected override void OnWake()
    {
        _rect = (RectTransform)Transform;
        UpdateScale();
    }

    protected override void OnStart() => _input.OnScreenResolutionChange += OnScreenResolutionChange;

    protected override void OnDestroy() => _input.OnScreenResolutionChange -= OnScreenResolutionChange;

    private static float GetWorldWidth(RectTransform rect) => rect.Rect.Width * rect.WorldScale.X;

    private void OnScreenResolutionChange(int width, int height) => UpdateScale();

    private void UpdateScale()
    {
        Canvas.UpdateAll();
        var source = _widthSource ?? _rect.Parent as RectTransform;
        if (source is null)
            Log.Error($"{this} needs a rectangle to take its width from");
        else if (GetWorldWidth(source) <= 0)
            Log.Error($"{this} takes its width from {source}, which has none");
        else if (GetWorldWidth(_rect) <= 0)
            Log.Error($"{this} has no width to scale");
        else
            _rect.LocalScale *= new Vector3(new Vector2(GetWorldWidth(source) / GetWorldWidth(_rect)), 1);
    }
}
