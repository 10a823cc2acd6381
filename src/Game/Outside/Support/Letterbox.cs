using System.Globalization;
using Orvat.Framework;

namespace Orvat.HollinOfUsko.Zendesk.Impl;

/// <summary>
/// Keeps letters in a folder of the game's data, a folder each, for whoever looks after the game here. Who puts an "answer.txt" beside a letter has
/// answered it.
/// </summary>
public sealed class Letterbox : IHelpDesk
{
    private const string DateFormat = "yyyy-MM-dd HH.mm.ss";
    private const string LetterFile = "letter.txt";
    private const string AnswerFile = "answer.txt";

    /// <summary>Holds the answer that was read last. Whoever writes another one has answered again.</summary>
    private const string ReadMark = "read";

    public static string Folder => Path.Combine(OrvatDataPath.PersistentDataPath, "letters");

    public string? Host => null;

    public IReadOnlyList<SentLetter> Letters => Directory.Exists(Folder)
        ? [.. Directory.GetDirectories(Folder).Select(Read).OfType<SentLetter>().OrderByDescending(letter => letter.Date)]
        : [];

    public Task<Result<string>> Send(Letter letter, CancellationToken cancellation = default)
    {
        try
        {
            Folders.Make(Folder);
            var id = Device.Now.ToString(DateFormat, CultureInfo.InvariantCulture);
            // Two letters of one second.
            while (Directory.Exists(PathOf(id)))
                id += "+";
            var unfinished = Path.Combine(Folder, $"{id}.unfinished");
            Folders.Make(unfinished);
            SafeFile.WriteAllText(Path.Combine(unfinished, LetterFile), letter.Text);
            SafeFile.WriteAllText(Path.Combine(unfinished, "details.txt"), $"{letter.Subject}\n\n{letter.Details.Description}\n{string.Join(' ', letter.Tags)}\n");
            if (letter.Archive is not null)
                SafeFile.WriteAllBytes(Path.Combine(unfinished, LetterArchive.FileName), letter.Archive);
            SafeFile.MoveFolder(unfinished, PathOf(id));
            return Task.FromResult<Result<string>>(new SuccessResult<string>(id));
        }
        catch (Exception exception) when (exception is IOException or UnauthorizedAccessException)
        {
            return Task.FromResult<Result<string>>(new ErrorResult<string>(exception.Message));
        }
    }

    public Task<Result> AddComment(string letterId, string text, CancellationToken cancellation = default)
    {
        try
        {
            File.AppendAllText(Path.Combine(PathOf(letterId), LetterFile), $"\n\n{text}");
            return Task.FromResult<Result>(new SuccessResult());
        }
        catch (Exception exception) when (exception is IOException or UnauthorizedAccessException or ArgumentException)
        {
            return Task.FromResult<Result>(new ErrorResult(exception.Message));
        }
    }

    public void MarkRead(string letterId) => Guarded.Run(() => SafeFile.WriteAllText(Path.Combine(PathOf(letterId), ReadMark), ReadText(letterId, AnswerFile)));

    /// <summary>Answers the newest letter, as whoever looks after the game would.</summary>
    internal bool Answer(string text)
    {
        if (Letters is not [var letter, ..])
            return false;
        SafeFile.WriteAllText(Path.Combine(PathOf(letter.Id), AnswerFile), text);
        return true;
    }

    private static string PathOf(string id) => SafeFile.PathOf(Folder, id);

    private static SentLetter? Read(string folder)
    {
        var id = Path.GetFileName(folder);
        if (!File.Exists(Path.Combine(folder, LetterFile)) || !DateTime.TryParseExact(id.TrimEnd('+'), DateFormat, CultureInfo.InvariantCulture, DateTimeStyles.None, out var date))
            return null;
        var answer = ReadText(id, AnswerFile);
        return new SentLetter(id, date, ReadText(id, LetterFile), answer, IsNew: answer.Length > 0 && answer != ReadText(id, ReadMark));
    }

    /// <summary>Empty where there is none.</summary>
    private static string ReadText(string id, string file) =>
        Path.Combine(PathOf(id), file) is var path && File.Exists(path) ? SafeFile.ReadTextOrNone(path)?.Trim() ?? "" : "";
}
