using Engine.Reactive;
using Orvat.DeveVudodad.CutScenes;
using Orvat.Framework;
using Orvat.Framework.Gui;
using R3;

namespace Orvat.DeveVudodad.Advisor.Impl;

/// <summary>Shows a pointer at what the navigator beside it names, but for the time of cut scenes.</summary>
public sealed class Advisor : FrameworkBehaviour<AdvisorModule>
{
    [Inject] private AdvisorModule _module = null!;
    [Inject] private IGui _guiModule = null!;

    [Authored] private SceneObject _pointerView = null!;
    [Authored] private ICutscenePlayer? _cutscenePlayer = null;

    private IGuiItem? _pointer;

    protected override void OnStart()
    {
        if (GetComponent<INavigator>()?.GetNavigationData([.. SceneObject.Children.Select(child => child.Transform)]) is not { } data)
            return;
        _pointer = _guiModule.CreateView(_pointerView, _module.GuiLayerId, dataProvider: data);
        if (_cutscenePlayer is null)
            _pointer.Show();
        else
            _cutscenePlayer.IsRunning.Subscribe(isRunning => Change(isShown: !isRunning)).AddTo(this);
    }

    protected override void OnDestroy()
    {
        if (_pointer is not null)
            _guiModule.RemoveView(_pointer);
    }

    private void Change(bool isShown)
    {
        if (!isShown)
            _pointer!.Hide();
        else if (_pointer!.State.CurrentValue != ViewState.Visible)
            _pointer.Show();
    }
}
