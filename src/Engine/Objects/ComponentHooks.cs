namespace Engine;

/// <summary>The moments a component class takes part in.</summary>
[Flags]
internal enum ComponentHooks
{
    None = 0,
    Wake = 1,
    Enable = 2,
    Start = 4,
    FixedStep = 8,
    Update = 16,
    LateUpdate = 32,
    Disable = 64,
    Destroy = 128,
}
