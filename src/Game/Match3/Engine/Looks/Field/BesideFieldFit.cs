using Engine.UI;
using Orvat.Framework;
using Orvat.Framework.InputModule;

namespace Orvat.DeveVudodad.Match3.Impl.Core;

/// <summary>
/// On wide screens panels stand at the field's sides. Where the screen is hardly wider than high, everything on the canvas beside this is smaller,
/// and the field has room between them.
/// </summary>
public sealed class BesideFieldFit : FrameworkBehaviour<IInput>
{
    [Inject] private IInput _input = null!;

    /// <summary>How high the canvas is, in its own units, when both sides of the screen are almost as long.</summary>
    [Authored] private float _squareHeight = 1750;

    /// <summary>From which width, for a height of 1, there is room enough.</summary>
    [Authored] private float _usualFrom = 1.4f;

    private Canvas _canvas = null!;
    private Vector2 _usual;

    protected override void OnWake()
    {
        base.OnWake();
        _canvas = SceneObject.RequireComponent<Canvas>();
        _usual = _canvas.ReferenceResolution;
    }

    protected override void OnEnable()
    {
        if (Container is null)
            return;
        _input.OnScreenResolutionChange += Fit;
        Fit((int)Screen.Size.X, (int)Screen.Size.Y);
    }

    protected override void OnDisable()
    {
        if (Container is not null)
            _input.OnScreenResolutionChange -= Fit;
    }

    private void Fit(int width, int height)
    {
        var lack = width > height ? Math.Max(0, (_usualFrom - (float)width / height) / (_usualFrom - 1)) : 0;
        _canvas.ReferenceResolution = _usual with { Y = float.Lerp(_usual.Y, _squareHeight, lack) };
    }
}
