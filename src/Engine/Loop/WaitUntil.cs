/*
 * Ends a routine's wait once the condition, called at each IsOver, holds.
 */
namespace Engine;

public sealed class WaitUntil(Func<bool> condition) : RoutineWait
{
    public override bool IsOver => condition();
}
