using Engine.Reactive;
using Orvat.DeveVudodad.Match3;
using Orvat.Framework;
using Orvat.Framework.Gui;
using R3;

namespace Orvat.HollinOfUsko.Input.Impl;

/// <summary>Behind a window that covers the world wholly, nobody has to draw the world.</summary>
public sealed class MainCameraViewStateHandler : FrameworkBehaviour<IMatch3Module>
{
    [Inject] private IMatch3Module _match3Module = null!;

    private Camera? _mainCamera;

    protected override void OnStart()
    {
        if (_match3Module.IsMatch3SceneOpened || Camera.All.Count < 2)
            return;
        _mainCamera = Camera.Main;
        SceneObject.RequireComponent<IViewStateHolder>().State.Subscribe(OnStateChanged).AddTo(this);
    }

    private void OnStateChanged(ViewState state)
    {
        if (_mainCamera.OrNone() is { } camera && state is ViewState.Visible or ViewState.Hiding)
            _mainCamera!.Enabled = state == ViewState.Hiding;
    }
}
