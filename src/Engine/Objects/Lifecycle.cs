namespace Engine;

/// <summary>Who takes part in which phase of the frame, and who is to be destroyed at its end.</summary>
internal static class Lifecycle
{
    private static readonly List<Component> Starting = [];
    private static readonly List<EngineObject> Dying = [];
    private static readonly ComponentList FixedStepping = new(ComponentHooks.FixedStep);
    private static readonly ComponentList Updating = new(ComponentHooks.Update);
    private static readonly ComponentList LateUpdating = new(ComponentHooks.LateUpdate);

    public static void Reset()
    {
        Starting.Clear();
        Dying.Clear();
        FixedStepping.Clear();
        Updating.Clear();
        LateUpdating.Clear();
    }

    public static void Add(Component component, ComponentHooks hooks)
    {
        if ((hooks & ComponentHooks.Start) != 0)
            Starting.Add(component);
        FixedStepping.Add(component, hooks);
        Updating.Add(component, hooks);
        LateUpdating.Add(component, hooks);
    }

    public static void Remove(Component component, ComponentHooks hooks)
    {
        FixedStepping.Remove(component, hooks);
        Updating.Remove(component, hooks);
        LateUpdating.Remove(component, hooks);
    }

    public static void DestroyAtFrameEnd(EngineObject target) => Dying.Add(target);

    public static void RunStarts()
    {
        // A start may create objects whose own start is then due as well.
        for (var i = 0; i < Starting.Count; i++)
            Starting[i].RunStart();
        Starting.Clear();
    }

    public static void RunFixedSteps() => RunStarted(FixedStepping);

    public static void RunUpdates() => RunStarted(Updating);

    public static void RunLateUpdates() => LateUpdating.Run();

    public static void DestroyTheDying()
    {
        for (var i = 0; i < Dying.Count; i++)
        {
            if (Dying[i] is SceneObject sceneObject)
                sceneObject.DestroyNow();
            else
                ((Component)Dying[i]).DestroyNow();
        }
        Dying.Clear();
    }

    /// <summary>Nobody takes part before their start, not even who was made earlier in this phase.</summary>
    private static void RunStarted(ComponentList components)
    {
        RunStarts();
        components.Run();
    }
}
