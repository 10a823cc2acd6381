using System.Text;
using Newtonsoft.Json;

namespace ContentBuilder.Texts;

/// <summary>
/// Joins the texts that lie beside their features into one file a language. Each file is a table with tabs between its columns:
/// a first row that names the languages, then one row a key. "\n" in a text begins a new line.
/// </summary>
internal sealed class LocaleJob(IReadOnlyList<SourceFile> sources) : BuildJob("texts", sources)
{
    private const string Ending = ".texts.tsv";

    private static readonly string[] Languages = ["EN", "RU", "DE", "ES", "FR", "IT", "JA", "KO", "PT", "CS", "PL"];

    public static bool IsMeant(SourceFile file) => file.RelativePath.EndsWith(Ending, StringComparison.Ordinal);

    public override IReadOnlyList<ContentEntry> Run(string output)
    {
        var errors = new List<ContentError>();
        var texts = new SortedDictionary<string, string[]>(StringComparer.Ordinal);
        foreach (var source in Sources)
            Read(source, texts, errors);
        if (errors.Count > 0)
            throw new ContentException(errors);

        var entries = new List<ContentEntry>();
        for (var language = 0; language < Languages.Length; language++)
        {
            var id = $"locales/{Languages[language].ToLowerInvariant()}";
            var file = $"{id}.json";
            SafeFile.WriteAllText(Path.Combine(output, file), Serialize(texts, language));
            entries.Add(new ContentEntry(id, ContentKind.Text, file, Sources[0].Name));
        }
        return entries;
    }

    /// <summary>What the game's localizer reads.</summary>
    private static string Serialize(SortedDictionary<string, string[]> texts, int language) =>
        JsonConvert.SerializeObject(texts.ToDictionary(text => text.Key, text => text.Value[language]), Formatting.Indented);

    private static void Read(SourceFile source, SortedDictionary<string, string[]> texts, List<ContentError> errors)
    {
        var lines = File.ReadAllLines(source.Path, Encoding.UTF8);
        var columns = lines.Length == 0 ? [] : lines[0].Split('\t');
        var places = Languages.Select(language => Array.IndexOf(columns, language)).ToArray();
        if (places.Contains(-1))
        {
            errors.Add(new ContentError(source.Name, 1, $"the first row must be: key, {string.Join(", ", Languages)}"));
            return;
        }
        for (var row = 1; row < lines.Length; row++)
        {
            if (string.IsNullOrWhiteSpace(lines[row]))
                continue;
            var cells = lines[row].Split('\t');
            var missing = Languages.Where((_, i) => places[i] >= cells.Length || cells[places[i]].Length == 0).ToList();
            if (cells.Length > columns.Length)
                errors.Add(new ContentError(source.Name, row + 1, $"'{cells[0]}' has more texts than there are languages"));
            else if (missing.Count > 0)
                errors.Add(new ContentError(source.Name, row + 1, $"'{cells[0]}' has no text for {string.Join(", ", missing)}"));
            else if (!texts.TryAdd(cells[0], [.. places.Select(place => cells[place].Replace("\\n", "\n"))]))
                errors.Add(new ContentError(source.Name, row + 1, $"the key '{cells[0]}' has its texts already"));
        }
    }
}
