using System.Collections;

namespace Orvat.DeveVudodad.StoryPoints.Impl;

/// <summary>Tells materials where something is seen, in pixels of the window, so that a light may follow it. The light comes from another place first.</summary>
public sealed class SetPositionToMaterialProperty : Component
{
    private static readonly Vector4 Nowhere = new(-100_000, -100_000, 0, 0);

    [Authored] private Transform _targetTransform = null!;
    [Authored] private float _teleportDuration = 1;
    [Authored] private Vector3 _startPosition = Vector3.Zero;
    [Authored] private string _materialPropertyName = "_TargetPosition";
    [Authored] private List<Material> _materials = [];

    protected override void OnEnable() => StartRoutine(Follow());

    protected override void OnDisable()
    {
        StopRoutines();
        Write(Nowhere);
    }

    private IEnumerator Follow()
    {
        for (var time = 0f; ; time += GameTime.Delta)
        {
            var share = _teleportDuration > 0 ? Math.Min(time / _teleportDuration, 1) : 1;
            if (Camera.Main is { } camera)
                Write(new Vector4(camera.WorldToScreen(Vector3.Lerp(_startPosition, _targetTransform.Position, share)), 0, 0));
            yield return null;
        }
    }

    private void Write(Vector4 place)
    {
        foreach (var material in _materials)
            material.Values.Set(_materialPropertyName, place);
    }
}
