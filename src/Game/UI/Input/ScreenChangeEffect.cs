using Orvat.Framework.Gui;

namespace Orvat.Framework.InputModule.Impl;

/// <summary>Covers the screen for a moment each time it was turned.</summary>
public sealed class ScreenChangeEffect : FrameworkBehaviour<InputModule>
{
    [Authored] private int _countHidingFrames = 35;

    [Inject] private InputModule _module = null!;

    private IView _viewComponent = null!;
    private CancellationTokenSource _hiding = new();

    protected override void OnWake()
    {
        base.OnWake();
        if (Container is null)
            return;
        _viewComponent = SceneObject.RequireComponent<IView>();
        _module.OnScreenOrientationChange += ShowScreenChangeEffect;
    }

    protected override void OnDestroy()
    {
        _hiding.Cancel();
        if (Container is not null)
            _module.OnScreenOrientationChange -= ShowScreenChangeEffect;
    }

    private void ShowScreenChangeEffect(ScreenOrientation orientation)
    {
        _hiding.Cancel();
        _hiding = new CancellationTokenSource();
        _viewComponent.Show();
        HideLater(_hiding.Token).Forget();
    }

    private async ValueTask HideLater(CancellationToken cancellation)
    {
        await Wait.Frames(_countHidingFrames, cancellation);
        _viewComponent.Hide();
    }
}
