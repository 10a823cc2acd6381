using ContentBuilder;

if (args.Length == 0 || args.Length % 2 != 0)
{
    Console.Error.WriteLine("Usage: ContentBuilder SOURCE OUTPUT [SOURCE OUTPUT ...]");
    return 2;
}

var hasErrors = false;
foreach (var pair in args.Chunk(2))
{
    var result = ContentBuild.Run(pair[0], pair[1]);
    foreach (var error in result.Errors)
        // The form that build tools and editors turn into a link.
        Console.Error.WriteLine($"{error.Source}({error.Line}): error CONTENT: {error.Message.ReplaceLineEndings(" ")}");
    if (result.Redone.Count > 0)
        Console.WriteLine($"{pair[0]}: {result.Redone.Count} of {result.JobCount} parts built");
    hasErrors |= result.Errors.Count > 0;
}
return hasErrors ? 1 : 0;
