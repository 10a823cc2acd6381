using Engine.Graphs;

namespace Orvat.Framework.Graphs;

/// <summary>Finds the services of tasks, which graphs create and no container does.</summary>
internal static class TaskServices
{
    private const string SCENE_CONTEXT_BB = "SCENE_CONTEXT_BB";
    private const string SCENE_CONTEXT_VARIABLE = "SCENE_CONTEXT";

    /// <summary>From now on the scene's container serves all graphs.</summary>
    public static void Share(SceneContext context) => Blackboard.GetOrAddGlobal(SCENE_CONTEXT_BB).Set(SCENE_CONTEXT_VARIABLE, context);

    /// <summary>Does nothing where a newer scene serves them already.</summary>
    public static void Withdraw(SceneContext context)
    {
        if (Blackboard.FindGlobal(SCENE_CONTEXT_BB) is { } shared && shared.TryGet<SceneContext>(SCENE_CONTEXT_VARIABLE, out var current) && current == context)
            shared.Remove(SCENE_CONTEXT_VARIABLE);
    }

    /// <summary>From the scene whose graph asks, or else from the framework's container.</summary>
    /// <typeparam name="TModule">A service that a container must have to serve the task.</typeparam>
    public static void Inject<TModule>(GraphTask task)
    {
        if (Blackboard.FindGlobal(SCENE_CONTEXT_BB) is { } shared
            && shared.TryGet<SceneContext>(SCENE_CONTEXT_VARIABLE, out var context) && context.HasContainer)
            context.Container.Inject(task);
        else if (!OrvatFramework.Inject<TModule>(task))
            Log.Error($"Task {task} found no container for its module {typeof(TModule)}");
    }
}
