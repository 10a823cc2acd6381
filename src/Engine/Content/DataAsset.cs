namespace Engine;

/// <summary>A record of authored values that all its readers share.</summary>
public abstract class DataAsset : EngineObject
{
    public string Id { get; internal set; } = "";

    protected override string DebugName => $"{GetType().Name} '{Id}'";
}
