using Engine.UI;

namespace Orvat.Framework.InputModule.Impl;

/// <summary>Fits its panel to the part of the screen that nothing covers, each time the screen was turned.</summary>
public sealed class SafeCanvas : FrameworkBehaviour<InputModule>
{
    [Inject] private InputModule _inputModule = null!;
    [Inject] private InputResourcesProvider _inputResourcesProvider = null!;

    [Authored] private Color _safeAreaColor = new(0, 1, 0, 0.25f);
    [Authored] private Color _mainAreaColor = new(1, 0, 0, 0.15f);

    private Vector2 _anchorMinSourceValue;
    private Vector2 _anchorMaxSourceValue;
    private SceneObject[] _borders = [];

    /// <summary>Whether the safe area and the whole screen are tinted, to check a layout on a device.</summary>
    public bool AreBordersShowing { get; private set; }

    private RectTransform Panel => (RectTransform)Transform;

    public ScreenOrientation GetScreenOrientation() => _inputModule.ScreenOrientation;

    /// <summary>In pixels of the screen as it stands.</summary>
    public Rect GetSafeArea()
    {
        var listed = _inputResourcesProvider.SafeCanvasConfig?.GetSafeRectByModel(Device.Model) ?? default;
        if (listed == default)
            return Screen.SafeArea;
        var isTurned = SimpleScreenOrientation.GetSimpleScreenOrientation(GetScreenOrientation()) == SimpleOrientation.Landscape;
        return isTurned ? new Rect(listed.Y, listed.X, listed.Height, listed.Width) : listed;
    }

    public void UpdateCanvas()
    {
        var area = GetSafeArea();
        var min = area.Min / Screen.Size;
        var max = area.Max / Screen.Size;
        if (GetScreenOrientation() == ScreenOrientation.LandscapeLeft)
            (min.X, max.X) = (1 - max.X, 1 - min.X);
        Panel.AnchorMin = min;
        Panel.AnchorMax = max;
    }

    /// <summary>Gives the panel its authored anchors.</summary>
    public void ResetCanvas()
    {
        Panel.AnchorMin = _anchorMinSourceValue;
        Panel.AnchorMax = _anchorMaxSourceValue;
    }

    public void SaveSourceAnchors()
    {
        _anchorMinSourceValue = Panel.AnchorMin;
        _anchorMaxSourceValue = Panel.AnchorMax;
    }

    public void SetBordersVisibleState(bool isVisible)
    {
        if (AreBordersShowing == isVisible)
            return;
        AreBordersShowing = isVisible;
        if (isVisible)
            _borders = [Tint(SceneObject.GetComponentInParents<Canvas>()!.RootCanvas.SceneObject, _mainAreaColor), Tint(SceneObject, _safeAreaColor)];
        else
            RemoveBorders();
    }

    protected override void OnStart()
    {
        _inputModule.OnScreenOrientationChange += OnScreenOrientationChangeHandler;
        SaveSourceAnchors();
        UpdateCanvas();
    }

    protected override void OnDestroy()
    {
        if (Container is not null)
            _inputModule.OnScreenOrientationChange -= OnScreenOrientationChangeHandler;
        RemoveBorders();
    }

    private void OnScreenOrientationChangeHandler(ScreenOrientation orientation) => UpdateCanvas();

    private void RemoveBorders()
    {
        foreach (var border in _borders)
            border.OrNone()?.Destroy();
        _borders = [];
    }

    private static SceneObject Tint(SceneObject panel, Color color)
    {
        var border = new SceneObject("Border", panel, isRect: true);
        var rect = (RectTransform)border.Transform;
        (rect.AnchorMin, rect.AnchorMax, rect.SizeDelta) = (Vector2.Zero, Vector2.One, Vector2.Zero);
        var image = border.AddComponent<Image>();
        (image.Color, image.IsRaycastTarget) = (color, false);
        return border;
    }
}
