namespace Engine;

/// <summary>For components that prepare their scene: called once the whole scene is read, before anything in it wakes.</summary>
public interface ISceneStart
{
    void BeforeWake(Scene scene, IReadOnlyList<SceneObject> roots);
}
