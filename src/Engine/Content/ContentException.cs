namespace Engine;

/// <summary>A content file cannot be used. It names all faults of the file at once.</summary>
public sealed class ContentException(IReadOnlyList<ContentError> errors) : Exception(string.Join('\n', errors))
{
    public IReadOnlyList<ContentError> Errors { get; } = errors;
}
