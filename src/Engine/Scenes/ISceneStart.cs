namespace Engine;

/// <summary>For components that prepare their scene: called around the scene's waking.</summary>
public interface ISceneStart
{
    void BeforeWake(Scene scene, IReadOnlyList<SceneObject> roots);

    /// <summary>Called when everything active in the scene woke, before anything starts.</summary>
    void AfterWake(Scene scene)
    {
    }
}
