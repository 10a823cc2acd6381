namespace ContentBuilder;

/// <summary>What a build did: the parts that it made anew, by name, and the faults that it found.</summary>
internal sealed record BuildResult(IReadOnlyList<string> Redone, int JobCount, IReadOnlyList<ContentError> Errors)
{
    /// <summary>In the form that build tools and editors turn into a link.</summary>
    public void PrintErrors()
    {
        foreach (var error in Errors)
            Console.Error.WriteLine($"{error.Source}({error.Line}): error CONTENT: {error.Message.ReplaceLineEndings(" ")}");
    }
}
