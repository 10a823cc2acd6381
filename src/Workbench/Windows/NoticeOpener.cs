using Engine;
using Engine.Injection;
using Engine.UI;
using Orvat.Framework.Gui;

namespace Workbench.Windows;

/// <summary>Lets the button beside it show a notice, which needs no place in the window stack.</summary>
public sealed class NoticeOpener : Component
{
    [Inject] private IGui _gui = null!;

    [Authored] private SceneObject _notice = null!;

    protected override void OnWake() => GetComponent<Button>()!.Clicked += () => _gui.ShowView(_notice, (int)LayersId.Front);
}
