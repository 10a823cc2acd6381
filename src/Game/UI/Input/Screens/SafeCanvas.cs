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

    /// <summary>What the system reports, unless the model is known to report it wrongly; in pixels of the screen as it stands.</summary>
    public Rect GetSafeArea()
    {
        var listed = _inputResourcesProvider.SafeCanvasConfig?.GetSafeRectByModel(Device.Model) ?? default;
        if (listed == default)
            return Screen.SafeArea;
        // They are listed for the screen held upright.
        return _inputModule.ScreenOrientation switch
        {
            ScreenOrientation.LandscapeLeft => new Rect(Screen.Size.X - listed.Y - listed.Height, listed.X, listed.Height, listed.Width),
            ScreenOrientation.LandscapeRight => new Rect(listed.Y, listed.X, listed.Height, listed.Width),
            _ => listed,
        };
    }

    public void UpdateCanvas()
    {
        var area = GetSafeArea();
        Panel.AnchorMin = area.Min / Screen.Size;
        Panel.AnchorMax = area.Max / Screen.Size;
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

/// <summary>Models that report a wrong safe area, with the right one. The first that names a model counts.</summary>
public sealed class SafeCanvasConfig : DataAsset
{
    [Authored] private List<DeviceSafeArea> _deviceOverrideSafeAreas = [];

    /// <summary>The empty rectangle for a model that is not listed.</summary>
    public Rect GetSafeRectByModel(string deviceModel) =>
        _deviceOverrideSafeAreas.Find(device => device.Models.Contains(deviceModel))?.Area ?? default;

    /// <summary>One model for each listed area.</summary>
    public IEnumerable<string> GetDeviceModels() =>
        _deviceOverrideSafeAreas.Where(device => device.Models.Count > 0).Select(device => device.Models[0]);
}

/// <summary>The part of the screen, in pixels and held upright, that some models leave free.</summary>
public sealed record DeviceSafeArea
{
    public List<string> Models { get; init; } = [];

    public Rect Area { get; init; }
}
