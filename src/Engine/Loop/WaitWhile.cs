/*
 * Ends a routine's wait once the condition, called at each IsOver, fails.
 */
namespace Engine;

public sealed class WaitWhile(Func<bool> condition) : RoutineWait
{
    public override bool IsOver => !condition();
}
