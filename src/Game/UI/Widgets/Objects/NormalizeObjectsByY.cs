namespace Orvat.Framework.Gui.Impl;

/// <summary>Slides objects along the camera's view to one height, which leaves its picture as it is.</summary>
public sealed class NormalizeObjectsByY : Component
{
    [Authored] private List<SceneObject?> _objectsToAlign = [];

    /// <summary>All below them is aligned, they themselves are not.</summary>
    [Authored] private List<SceneObject?> _listToAlign = [];
    [Authored] private Transform? _orthoCamera = null;
    [Authored] private float _targetWorldY = 0;

    public void AlignObjectsToY()
    {
        if (_orthoCamera.OrNone() is not { } camera)
        {
            Log.Error("Ортографическая камера не задана!");
            return;
        }
        var forward = Vector3.TransformNormal(Vector3.UnitZ, camera.World);
        foreach (var target in _objectsToAlign)
            Align(target, forward);
        foreach (var parent in _listToAlign)
            if (parent.Exists())
                foreach (var descendant in parent.Walk().Skip(1))
                    Align(descendant, forward);
    }

    private void Align(SceneObject? target, Vector3 forward)
    {
        // A camera that looks straight ahead never comes to another height.
        if (!target.Exists() || forward.Y == 0)
            return;
        var position = target.Transform.Position;
        target.Transform.Position = position + forward * ((_targetWorldY - position.Y) / forward.Y);
    }
}
