namespace Engine;

/// <summary>Tells an <see cref="InputQueue"/> what the mouse does in the window.</summary>
internal interface IWindowMouse
{
    /// <summary>Tells what happened since the last call. The window library has just looked for events.</summary>
    void Collect();
}
