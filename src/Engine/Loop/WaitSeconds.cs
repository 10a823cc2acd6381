/*
 * Holds a routine until the clock has moved on by the given seconds, counted afresh from each
 * Begin.
 */
namespace Engine;

public sealed class WaitSeconds(float seconds, Clock? clock = null) : RoutineWait
{
    private readonly Clock _clock = clock ?? GameTime.Scaled;
    private double _due;

    public override bool CostsFrame => true;

    public override bool IsOver => _clock.Now >= _due;

    public override void Begin() => _due = _clock.Now + seconds;
}
