using Engine.UI;

namespace Orvat.Framework.InputModule.Impl;

/// <summary>The screen for which a canvas is drawn, at one shape of the real one.</summary>
/// <param name="AspectResolution">The longer side over the shorter one.</param>
public readonly record struct CanvasAspectResolution(float AspectResolution, Vector2 CanvasResolution);

/// <summary>Lets the canvas beside it count on more or less room the longer the screen is.</summary>
public sealed class CanvasResolutionController : Component
{
    [Inject(Optional = true)] private IInput? _input = null;

    [Authored] private CanvasAspectResolution _minCanvasAspect = new(1.5f, new Vector2(720, 1280));
    [Authored] private CanvasAspectResolution _maxCanvasAspect = new(2, new Vector2(720, 1280));

    private Vector2 _prevCanvasResolution;
    private IDisposable? _disposable;

    public void UpdateCanvasResolution() => UpdateCanvasResolution((int)Screen.Size.X, (int)Screen.Size.Y);

    public void UpdateCanvasResolution(int width, int height)
    {
        if (width <= 0 || height <= 0)
            return;
        var aspect = (float)Math.Max(width, height) / Math.Min(width, height);
        var share = GetCoefficient(_maxCanvasAspect.AspectResolution, _minCanvasAspect.AspectResolution, aspect);
        var resolution = Vector2.Lerp(_minCanvasAspect.CanvasResolution, _maxCanvasAspect.CanvasResolution, share);
        if (Vector2.DistanceSquared(resolution, _prevCanvasResolution) < 1e-10f)
            return;
        _prevCanvasResolution = resolution;
        SceneObject.RequireComponent<Canvas>().ReferenceResolution = resolution;
    }

    public static float GetCoefficient(float maxAspect, float minAspect, float aspect)
    {
        if (minAspect >= aspect)
            return 0;
        return maxAspect <= aspect ? 1 : (aspect - minAspect) / (maxAspect - minAspect);
    }

    protected override void OnEnable()
    {
        if (_input is not null)
            _input.OnScreenResolutionChange += UpdateCanvasResolution;
        else
            _disposable = FrameLoop.Subscribe(FramePhase.Update, UpdateCanvasResolution);
        UpdateCanvasResolution();
    }

    protected override void OnDisable()
    {
        if (_input is not null)
            _input.OnScreenResolutionChange -= UpdateCanvasResolution;
        _disposable?.Dispose();
        _disposable = null;
    }
}
