using Engine;
using Engine.Injection;
using Engine.UI;
using Orvat.Framework.Assets;
using Orvat.Framework.Gui;

namespace Workbench.Windows;

/// <summary>Lets the button beside it open a window and show what the window answered.</summary>
public sealed class WindowOpener : Component
{
    [Inject] private IViewStack _viewStack = null!;

    [Authored] private TemplateReference? _window = null;
    [Authored] private LayersId _layer = LayersId.Main;
    [Authored] private bool _hidesPrevious = true;

    protected override void OnWake() => GetComponent<Button>()!.Clicked += () => Open().Forget();

    private async Task Open()
    {
        var answer = await _viewStack.ShowModalView<string>(new ViewData(_window!, _layer), _hidesPrevious);
        if (!IsDestroyed && answer is not null)
            SceneObject.GetComponentInChildren<Text>()!.Value = answer;
    }
}
