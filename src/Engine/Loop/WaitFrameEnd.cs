namespace Engine;

/// <summary>Until all late updates of this frame ran.</summary>
public sealed class WaitFrameEnd : RoutineWait
{
    public static readonly WaitFrameEnd Instance = new();

    private WaitFrameEnd()
    {
    }

    public override bool CostsFrame => true;

    public override bool IsOver => true;
}
