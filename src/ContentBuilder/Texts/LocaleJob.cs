using System.Text;
using Google.Protobuf;
using Orvat.HollinOfUsko.Localization.Data;

namespace ContentBuilder.Texts;

/// <summary>
/// Joins the texts that lie beside their features into one locale a language, and the English ones into the development locale, which serves
/// where a language has no text yet. Each file is a table with tabs between its columns: a first row that names the languages, then one row
/// a key. "\n" in a text begins a new line.
/// </summary>
internal sealed class LocaleJob(IReadOnlyList<SourceFile> sources, string? pack = null) : BuildJob("texts", sources)
{
    private const string Ending = ".texts.tsv";

    /// <summary>A pack's texts have a place of their own beside the game's.</summary>
    private readonly string _folder = pack is null ? "StreamingData/Locales" : $"StreamingData/Packs/{pack}";

    private static readonly Language[] Languages =
    [
        Language.En, Language.Ru, Language.De, Language.Es, Language.Fr, Language.It,
        Language.Ja, Language.Ko, Language.Pt, Language.Cs, Language.Pl,
    ];

    private static readonly string[] Columns = [.. Languages.Select(language => language.ToString().ToUpperInvariant())];

    public static bool IsMeant(SourceFile file) => file.RelativePath.EndsWith(Ending, StringComparison.Ordinal);

    public override IReadOnlyList<ContentEntry> Run(string output)
    {
        var errors = new List<ContentError>();
        var texts = new SortedDictionary<string, string[]>(StringComparer.Ordinal);
        foreach (var source in Sources)
            Read(source, texts, errors);
        if (errors.Count > 0)
            throw new ContentException(errors);

        var development = new DevLocale();
        foreach (var (key, row) in texts)
            development.Data[key] = new StateValuePair { State = LocaleStringState.Done, Value = row[0] };
        var entries = new List<ContentEntry> { Write(development, output, $"{_folder}/development") };
        for (var i = 0; i < Languages.Length; i++)
        {
            var locale = new Locale();
            foreach (var (key, row) in texts)
                if (row[i].Length > 0)
                    locale.Data[key] = row[i];
            entries.Add(Write(locale, output, $"{_folder}/{(int)Languages[i]}/locale"));
        }
        return entries;
    }

    private ContentEntry Write(IMessage message, string output, string file)
    {
        var path = Path.Combine(output, file);
        Directory.CreateDirectory(Path.GetDirectoryName(path)!);
        File.WriteAllBytes(path, message.ToByteArray());
        return new ContentEntry(file, ContentKind.Text, file, Sources[0].Name);
    }

    private static void Read(SourceFile source, SortedDictionary<string, string[]> texts, List<ContentError> errors)
    {
        var lines = File.ReadAllLines(source.Path, Encoding.UTF8);
        var columns = lines.Length == 0 ? [] : lines[0].Split('\t');
        var places = Columns.Select(column => Array.IndexOf(columns, column)).ToArray();
        if (places.Contains(-1))
        {
            errors.Add(new ContentError(source.Name, 1, $"the first row must be: key, {string.Join(", ", Columns)}"));
            return;
        }
        for (var row = 1; row < lines.Length; row++)
        {
            if (string.IsNullOrWhiteSpace(lines[row]))
                continue;
            var cells = lines[row].Split('\t');
            string[] found = [.. places.Select(place => place < cells.Length ? cells[place].Replace("\\n", "\n") : "")];
            if (cells.Length > columns.Length)
                errors.Add(new ContentError(source.Name, row + 1, $"'{cells[0]}' has more texts than there are languages"));
            else if (found[0].Length == 0)
                errors.Add(new ContentError(source.Name, row + 1, $"'{cells[0]}' has no English text"));
            else if (!texts.TryAdd(cells[0], found))
                errors.Add(new ContentError(source.Name, row + 1, $"the key '{cells[0]}' has its texts already"));
        }
    }
}
