namespace ContentBuilder;

/// <summary>What a build did: the parts that it made anew, by name, and the faults that it found.</summary>
internal sealed record BuildResult(IReadOnlyList<string> Redone, int JobCount, IReadOnlyList<ContentError> Errors);
