using Engine;

namespace Tests.Context.Scripts;

/// <summary>Hurries the scene, whatever else sets the pace.</summary>
public sealed class TimeScale : Component
{
    [Authored] private float _scale = 5;

    protected override void OnUpdate() => GameTime.Scale = _scale;
}
