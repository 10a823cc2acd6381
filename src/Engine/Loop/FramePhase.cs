namespace Engine;

/// <summary>The stretches of a frame, in the order in which they run.</summary>
public enum FramePhase
{
    FixedStep,
    Update,
    LateUpdate,
    FrameEnd,
}
