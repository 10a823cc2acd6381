using Engine.Graphs;

namespace Orvat.Framework.Graphs;

/// <summary>
/// A condition that needs services, first of all <typeparamref name="T"/>. It gets them from the scene whose graph asks, or else
/// from the framework's container.
/// </summary>
public abstract class FrameworkConditionTask<T> : ConditionTask
{
    private const string SCENE_CONTEXT_BB = "SCENE_CONTEXT_BB";
    private const string SCENE_CONTEXT_VARIABLE = "SCENE_CONTEXT";

    [Inject]
    public Container? Container { get; set; }

    protected override void OnInit()
    {
        if (Container is not null)
            return;
        if (Blackboard.FindGlobal(SCENE_CONTEXT_BB) is { } shared
            && shared.TryGet<SceneContext>(SCENE_CONTEXT_VARIABLE, out var context) && context.HasContainer)
            context.Container.Inject(this);
        else if (!OrvatFramework.Inject<T>(this))
            Log.Error($"Task {this} found no container for its module {typeof(T)}");
    }
}
