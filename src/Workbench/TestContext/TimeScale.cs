using Engine;

namespace Tests.Context.Scripts;

/// <summary>Lets recorded tracks run faster, whatever else sets the time.</summary>
public sealed class TimeScale : Component
{
    [Authored] private float _scale = 5;

    protected override void OnUpdate() => GameTime.Scale = _scale;
}
