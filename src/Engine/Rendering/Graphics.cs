namespace Engine;

public static class Graphics
{
    public static IGraphicsDevice Device { get; set; } = new NullGraphicsDevice();
}
