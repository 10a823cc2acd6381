namespace Orvat.Framework.InputModule.Impl;

/// <summary>
/// Shows the elements made for the way the screen stands, and gives a container the size for it. Once switched off, it
/// follows the screen no more; <see cref="Impose"/> still works.
/// </summary>
public sealed class UIImposer : FrameworkBehaviour<InputModule>
{
    [Inject] private InputModule _inputModule = null!;

    [Authored] private List<DynamicElements> _dynamicElements = [];
    [Authored] private Vector2 _sourceTransformSize = Vector2.One;
    [Authored] private Vector2 _otherTransformSize = Vector2.One;
    [Authored] private bool _needToSetOtherTransformSize = true;
    [Authored] private RectTransform? _containerRectTransform = null;

    /// <summary>The orientation for which the source size was made.</summary>
    [Authored] private SimpleOrientation _defaultSimpleScreenOrientation = SimpleOrientation.Portrait;

    public void Impose() => OnScreenOrientationChangeHandler(SimpleScreenOrientation.GetScreenOrientation());

    public void OnScreenOrientationChangeHandler(ScreenOrientation screenOrientation)
    {
        foreach (var elements in _dynamicElements)
            elements.Show(screenOrientation);
        if (!_needToSetOtherTransformSize || !_containerRectTransform.Exists())
            return;
        var isDefault = SimpleScreenOrientation.GetSimpleScreenOrientation(screenOrientation) == _defaultSimpleScreenOrientation;
        _containerRectTransform.SizeDelta = isDefault ? _sourceTransformSize : _otherTransformSize;
    }

    protected override void OnStart()
    {
        _inputModule.OnScreenResolutionChange += OnScreenResolutionChangeHandler;
        _inputModule.OnScreenOrientationChange += OnScreenOrientationChangeHandler;
        Impose();
    }

    protected override void OnDisable()
    {
        if (Container is null)
            return;
        _inputModule.OnScreenResolutionChange -= OnScreenResolutionChangeHandler;
        _inputModule.OnScreenOrientationChange -= OnScreenOrientationChangeHandler;
    }

    private void OnScreenResolutionChangeHandler(int width, int height) =>
        OnScreenOrientationChangeHandler(SimpleScreenOrientation.GetScreenOrientationByResolution(width, height));
}
