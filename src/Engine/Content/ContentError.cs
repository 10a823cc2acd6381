namespace Engine;

/// <summary>A fault in a content file and the place to mend it.</summary>
public sealed record ContentError(string Source, int Line, string Message)
{
    public override string ToString() => $"{Source}:{Line}: {Message}";
}
