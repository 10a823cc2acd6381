namespace Engine;

public static class Graphics
{
    public static IGraphicsDevice Device { get; set; } = new NullGraphicsDevice();

    /// <summary>There is no device yet, but there will be one as soon as the system has opened the window.</summary>
    public static bool IsWindowOpening { get; set; }
}
