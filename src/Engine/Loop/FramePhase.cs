namespace Engine;

/// <summary>The stretches of a frame, in the order in which they run.</summary>
public enum FramePhase
{
    FixedStep,
    Update,
    LateUpdate,
    FrameEnd,

    /// <summary>Whatever came, went or began until now finds its place and its first pose, and is drawn.</summary>
    Settling,
}
