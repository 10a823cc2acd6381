/*
 * Picks one task from the command line: publishing packs, drawing an icon, writing licences, or
 * building content for pairs of source and output. The exit code is 0 for success, 1 for reported
 * errors and 2 for arguments that fit no form.
 */
using ContentBuilder;
using ContentBuilder.Pictures;

// Builds pass on only lines of this form, and would hide why the program died.
AppDomain.CurrentDomain.UnhandledException += (_, fault) =>
    Console.Error.WriteLine($"ContentBuilder: error CONTENT: {fault.ExceptionObject.ToString()!.ReplaceLineEndings(" ")}");

if (args is ["--packs", var packs, var published])
    return Packs.Publish(packs, published) ? 0 : 1;

if (args is ["--icon", var picture, var icon])
{
    ProgramIcon.Write(picture, icon);
    return 0;
}

if (args is ["--licences", var publishedFiles, var licences])
    return Licences.Write(File.ReadLines(publishedFiles), licences) ? 0 : 1;

if (args.Length == 0 || args.Length % 2 != 0)
{
    Console.Error.WriteLine("Usage: ContentBuilder SOURCE OUTPUT [SOURCE OUTPUT ...]\n       ContentBuilder --packs SOURCE OUTPUT\n       ContentBuilder --icon PICTURE.svg ICON\n       ContentBuilder --licences PUBLISHED-FILES.txt LICENCES.txt");
    return 2;
}

var hasErrors = false;
// A pair with errors does not stop the ones after it, so one run reports the errors of all;
// hasErrors remembers them for the exit code.
foreach (var pair in args.Chunk(2))
{
    var result = ContentBuild.Run(pair[0], pair[1]);
    result.PrintErrors();
    if (result.Redone.Count > 0)
        Console.WriteLine($"{pair[0]}: {result.Redone.Count} of {result.JobCount} parts built");
    hasErrors |= result.Errors.Count > 0;
}
return hasErrors ? 1 : 0;
