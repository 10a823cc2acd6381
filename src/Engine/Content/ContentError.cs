namespace Engine;

/// <summary>A fault in a content file and the place to mend it.</summary>
public sealed record ContentError(string Source, int Line, string Message)
{
    /// <summary>The fault of another file, which this one needs.</summary>
    public ContentError? Cause { get; init; }

    public override string ToString() => $"{Source}:{Line}: {Message}";
}
