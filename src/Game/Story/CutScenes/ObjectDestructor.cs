using Engine.Graphs;

namespace Orvat.DeveVudodad.CutScenes.Impl;

/// <summary>Clears away what the graph beside it has brought into the scene, as soon as that graph is over.</summary>
public sealed class ObjectDestructor : Component
{
    private readonly List<SceneObject> _objectsForDestruction = [];

    private GraphRunner _runner = null!;

    public void AddSceneObject(SceneObject sceneObject) => _objectsForDestruction.Add(sceneObject);

    protected override void OnWake()
    {
        _runner = SceneObject.RequireComponent<GraphRunner>();
        _runner.GraphLeft += Clear;
    }

    protected override void OnDestroy() => _runner.GraphLeft -= Clear;

    private void Clear()
    {
        foreach (var sceneObject in _objectsForDestruction.Where(brought => brought.Exists()))
            if (sceneObject.GetComponent<SceneGuest>() is { } guest)
                guest.Leave();
            else
                sceneObject.Destroy();
        _objectsForDestruction.Clear();
    }
}
