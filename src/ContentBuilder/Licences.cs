using System.Text.RegularExpressions;
using System.Xml.Linq;

namespace ContentBuilder;

/// <summary>Who hands on the work of others hands on their terms as well: writes down whose packages a published game holds, and on what terms.</summary>
internal static class Licences
{
    /// <summary>Many packages only name their terms. The words come from another that brings them, where these are how they begin and end.</summary>
    private static readonly Dictionary<string, string> Words = new()
    {
        ["Apache-2.0"] = @"Apache License\s+Version 2\.0, January 2004.+?END OF TERMS AND CONDITIONS",
        ["BSD-3-Clause"] = @"Redistribution and use in source((?!Redistribution and use).)+?Neither the name of the copyright holder.+?SUCH\s+DAMAGE\.",
        ["MIT"] = @"Permission is hereby granted, free of charge.+?DEALINGS\s+IN\s+THE\s+SOFTWARE\.",
        ["Zlib"] = @"This software is provided 'as-is'.+?from\s+any\s+source\s+distribution\.",
    };

    /// <summary>The terms of packages that don't even name them.</summary>
    private static readonly Dictionary<string, string> Terms = new()
    {
        ["K4os.Compression.LZ4"] = "MIT",
    };

    /// <summary>The work of others again in packages that don't say so.</summary>
    private static readonly Dictionary<string, string> Contents = new()
    {
        ["Avalonia.Fonts.Inter"] = "the typeface Inter, Copyright 2020 The Inter Project Authors (https://github.com/rsms/inter), SIL Open Font License 1.1 (https://openfontlicense.org)",
        ["Raylib-cs"] = "raylib, by Ramon Santamaria (@raysan5) and those whom its sources name (https://github.com/raysan5/raylib)",
    };

    /// <summary>Says so, and returns false, if there are packages whose terms nobody knows.</summary>
    public static bool Write(IEnumerable<string> publishedFiles, string output)
    {
        var packages = publishedFiles.Select(Path.GetDirectoryName).Distinct().Select(FindDescription).OfType<string>().Distinct().Select(Read)
            .OrderBy(package => package.Name, StringComparer.OrdinalIgnoreCase).ToList();
        var allTexts = string.Join('\n', packages.SelectMany(package => package.Licences.Concat(package.Notices)));
        var terms = packages.SelectMany(package => TermsOf(package, allTexts), (package, text) => (package, text)).ToLookup(pair => pair.text, pair => pair.package);
        var paragraphs = terms.Select(those => $"{string.Join('\n', those.Select(Describe))}\n\n{those.Key}").Prepend("The game is made with the work of others. This is whose, and on what terms.");
        File.WriteAllText(output, string.Join($"\n\n{new string('=', 80)}\n\n", paragraphs).ReplaceLineEndings());
        foreach (var package in terms[""])
            Console.Error.WriteLine($"{package.Name}: error LICENCE: The package brings no licence: say in src/ContentBuilder/Licences.cs what its terms are, and how their words begin and end");
        return !terms.Contains("");
    }

    /// <summary>Each package has one at its top.</summary>
    private static string? FindDescription(string? folder) =>
        folder == null ? null : Directory.EnumerateFiles(folder, "*.nuspec").FirstOrDefault() ?? FindDescription(Path.GetDirectoryName(folder));

    private static Package Read(string description)
    {
        var facts = XDocument.Load(description).Descendants().ToLookup(fact => fact.Name.LocalName, fact => fact.Value);
        return new(facts["id"].First(), facts["copyright"].Concat(facts["authors"]).First(), facts["license"].FirstOrDefault(""), ReadTexts("*licen?e*"), ReadTexts("*notice*"));

        List<string> ReadTexts(string names) =>
            [.. Directory.GetFiles(Path.GetDirectoryName(description)!, names, new EnumerationOptions { MatchCasing = MatchCasing.CaseInsensitive }).Order().Select(file => File.ReadAllText(file).Trim())];
    }

    private static string Describe(Package package) =>
        $"{package.Name}: {package.Holder}{(Contents.TryGetValue(package.Name, out var contents) ? $"\n  It holds {contents}" : "")}";

    private static IEnumerable<string> TermsOf(Package package, string allTexts)
    {
        var words = Words.GetValueOrDefault(Terms.GetValueOrDefault(package.Name, package.Terms));
        return (package.Licences.Count > 0 ? package.Licences : [words == null ? "" : Regex.Match(allTexts, words, RegexOptions.Singleline).Value]).Concat(package.Notices);
    }

    /// <param name="Terms">What they are called, if the package says it.</param>
    private sealed record Package(string Name, string Holder, string Terms, IReadOnlyList<string> Licences, IReadOnlyList<string> Notices);
}
