namespace Engine.Injection;

/// <summary>How a container behaves; its children take it over.</summary>
public sealed record ContainerSettings
{
    /// <summary>Whether a signal that nobody handles leaves a line in the log, unless it was declared so.</summary>
    public bool LogsUnheardSignals { get; init; } = true;
}
