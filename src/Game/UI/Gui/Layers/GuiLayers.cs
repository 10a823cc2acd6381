using R3;

namespace Orvat.Framework.Gui.Impl;

/// <summary>The authored id of a canvas's layer.</summary>
public sealed class GuiLayerId : Component, IGuiLayerId
{
    [Authored] private int _id = -1;

    private ReactiveProperty<int>? _current;

    public ReadOnlyReactiveProperty<int> Id => _current ??= new ReactiveProperty<int>(_id);
}

/// <summary>A layer whose views use the services of the newest scene, whichever container the layer itself belongs to.</summary>
public sealed class CheatGuiLayer : GuiLayer
{
    [Inject] private SceneContextRegistry _sceneContexts = null!;

    public override IInstantiator MediatorContainer =>
        _sceneContexts.Latest is { HasContainer: true } context ? context.Container : base.MediatorContainer;
}

/// <summary>A layer that outlives the scenes.</summary>
public sealed class DontDestroyGuiLayer : GuiLayer
{
    protected override void OnWake()
    {
        base.OnWake();
        SceneObject.KeepAcrossScenes();
    }
}
