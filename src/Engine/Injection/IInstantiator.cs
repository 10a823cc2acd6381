namespace Engine.Injection;

/// <summary>Creates objects that get what they need from a container. Services ask for this rather than for the whole container.</summary>
public interface IInstantiator
{
    T Instantiate<T>(params object[] arguments);

    /// <summary>Copies a template; all of the copy is injected before anything in it wakes.</summary>
    SceneObject Create(SceneObject template, SceneObject? parent = null);

    /// <summary>As above, at a place in the world and without rotation.</summary>
    SceneObject Create(SceneObject template, Vector3 position, SceneObject? parent = null);

    T Create<T>(T template, SceneObject? parent = null) where T : Component;

    T AddComponent<T>(SceneObject target) where T : Component;
}
