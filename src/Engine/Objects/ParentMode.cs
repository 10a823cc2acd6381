namespace Engine;

/// <summary>What becomes of an object's placement when its parent changes.</summary>
public enum ParentMode
{
    KeepWorld,
    KeepLocal,
    Reset,
}
