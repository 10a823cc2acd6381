namespace Orvat.Framework.Analytics;

/// <summary>What the player's machine can do. Sizes are in megabytes, 0 when unknown.</summary>
public sealed class DeviceInfo
{
    private readonly string _processorType = Device.Processor;
    private readonly string _graphicsDeviceName = Graphics.Device.Name;
    private readonly int _systemMemorySize = Device.MemorySize;
    private readonly int _graphicsMemorySize = Graphics.Device.MemorySize;

    public override string ToString() =>
        $"CPU:{_processorType}, GPU:{_graphicsDeviceName}, RAM: {_systemMemorySize}, VRAM:{_graphicsMemorySize}";
}
