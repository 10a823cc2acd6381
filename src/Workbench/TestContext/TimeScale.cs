using Engine;

namespace Tests.Context.Scripts;

/// <summary>Lets a scene run faster in a window, whatever else sets the time. A track plays as it was recorded only at the speed of its recording.</summary>
public sealed class TimeScale : Component
{
    [Authored] private float _scale = 5;

    protected override void OnUpdate() => GameTime.Scale = _scale;
}
