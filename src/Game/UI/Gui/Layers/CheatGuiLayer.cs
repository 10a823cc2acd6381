namespace Orvat.Framework.Gui.Impl;

/// <summary>A layer whose views use the services of the newest scene, whichever container the layer itself belongs to.</summary>
public sealed class CheatGuiLayer : GuiLayer
{
    [Inject] private SceneContextRegistry _sceneContexts = null!;

    public override IInstantiator MediatorContainer =>
        _sceneContexts.Latest is { HasContainer: true } context ? context.Container : base.MediatorContainer;
}
