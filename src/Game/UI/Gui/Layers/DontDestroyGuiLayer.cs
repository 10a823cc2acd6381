namespace Orvat.Framework.Gui.Impl;

/// <summary>A layer that outlives the scenes.</summary>
public sealed class DontDestroyGuiLayer : GuiLayer
{
    protected override void OnWake()
    {
        base.OnWake();
        SceneObject.KeepAcrossScenes();
    }
}
