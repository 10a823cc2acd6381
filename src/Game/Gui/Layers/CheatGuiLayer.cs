namespace Orvat.Framework.Gui.Impl;

/// <summary>A layer that outlives the scenes, but whose views use the services of the newest one.</summary>
public sealed class CheatGuiLayer : GuiLayer
{
    [Inject] private SceneContextRegistry _sceneContexts = null!;

    public override IInstantiator MediatorContainer =>
        _sceneContexts.Latest is { HasContainer: true } context ? context.Container : base.MediatorContainer;
}
