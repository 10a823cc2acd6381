namespace Engine;

/// <summary>Draws what the batcher gathered. Without a window a device that draws nothing takes its place.</summary>
public interface IGraphicsDevice
{
    Texture CreateTexture(int width, int height, bool hasMipmaps);
}
