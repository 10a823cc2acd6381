using Engine.UI;

namespace Orvat.Framework.Gui.Impl;

/// <summary>Gives the canvas beside it to the interface's camera.</summary>
public sealed class GuiCanvas : FrameworkBehaviour<GuiModule>
{
    [Inject] private GuiModule _module = null!;

    protected override void OnWake()
    {
        base.OnWake();
        if (Container is not null && _module.GuiCamera is { } camera)
            SceneObject.RequireComponent<Canvas>().Camera = camera;
    }
}
