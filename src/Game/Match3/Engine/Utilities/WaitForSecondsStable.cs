/*
 * Adds TimeAssistant.DeltaTime to a timer at each reading of IsOver, so a second reading in one
 * frame shortens the wait.
 */
namespace Orvat.DeveVudodad.Match3.Impl.Core;

/// <summary>Waits in the time of the simulation.</summary>
public sealed class WaitForSecondsStable(float duration) : RoutineWait
{
    private float _timer;

    public override bool CostsFrame => duration > 0;

    public override bool IsOver => (_timer += TimeAssistant.DeltaTime) >= duration;

    public override void Begin() => Reset();

    public void Reset() => _timer = 0;
}
