namespace Engine;

/// <summary>A rendered sound or piece of music.</summary>
public sealed class Sound : EngineObject
{
    public required string Name { get; init; }

    /// <summary>Path of the rendered file in the built content.</summary>
    public required string File { get; init; }

    public required float Seconds { get; init; }

    /// <summary>Whether it starts over when it is played as an event.</summary>
    public bool IsLooped { get; init; }

    protected override string DebugName => $"sound '{Name}'";
}
