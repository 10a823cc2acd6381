using System.Text;
using Engine.Injection;

namespace Engine;

/// <summary>
/// Writes whole files so that neither a crash nor a full disc leaves half of one: the new content goes into a temporary file
/// of the same folder, reaches the disc, and only then takes the old one's name.
/// </summary>
public static class SafeFile
{
    private const int Attempts = 6;
    private const int MillisecondsBetweenAttempts = 100;

    private static readonly UTF8Encoding PlainUtf8 = new(encoderShouldEmitUTF8Identifier: false);

    /// <summary>A private file can be read by the player's account alone.</summary>
    public static void WriteAllBytes(string path, ReadOnlySpan<byte> bytes, bool isPrivate = false)
    {
        using var writing = new SafeFileWriting(path, isPrivate);
        writing.Stream.Write(bytes);
        writing.Commit();
    }

    public static void WriteAllText(string path, string text) => WriteAllBytes(path, PlainUtf8.GetBytes(text));

    public static void WriteAllLines(string path, IEnumerable<string> lines)
    {
        using var writing = new SafeFileWriting(path);
        using (var writer = new StreamWriter(writing.Stream, PlainUtf8, leaveOpen: true) { NewLine = "\n" })
            foreach (var line in lines)
                writer.WriteLine(line);
        writing.Commit();
    }

    /// <summary>Opens a file that exists.</summary>
    public static Stream Read(string path) => Patiently(path, () => File.OpenRead(path));

    /// <summary>The text of a file that exists; none while it can't be read, which is logged.</summary>
    public static string? ReadTextOrNone(string path)
    {
        try
        {
            using var reader = new StreamReader(Read(path));
            return reader.ReadToEnd();
        }
        catch (Exception exception) when (exception is IOException or UnauthorizedAccessException)
        {
            Log.Error($"'{path}' can't be read: {exception.Message}");
            return null;
        }
    }

    /// <summary>Gives a folder, and all that is in it, another name.</summary>
    public static void MoveFolder(string path, string newPath) => Patiently(path, () =>
    {
        Directory.Move(path, newPath);
        return newPath;
    });

    /// <summary>Deletes what a killed program was writing into the folder. Call it while nobody writes there.</summary>
    public static void DeleteLeftovers(string folder)
    {
        foreach (var path in Directory.GetFiles(folder, $"*{SafeFileWriting.TemporaryEnding}"))
            Guarded.Run(() => File.Delete(path));
    }

    /// <summary>
    /// Joins a folder and a name that came from outside, such as a server's. A name that would lead out of the folder
    /// is an <see cref="ArgumentException"/>.
    /// </summary>
    public static string PathOf(string folder, string name)
    {
        var isPlain = name.Length > 0
            && name is not ("." or "..")
            && name.AsSpan().IndexOfAny("/\\:\0") < 0
            && name.AsSpan().IndexOfAny(Path.GetInvalidFileNameChars()) < 0;
        return isPlain ? Path.Combine(folder, name) : throw new ArgumentException($"'{name}' is no plain file name");
    }

    /// <summary>Virus scanners and backups hold a file or a folder now and then: it has half a second to be let go.</summary>
    internal static T Patiently<T>(string path, Func<T> act)
    {
        for (var attempt = 1; ; attempt++)
        {
            try
            {
                return act();
            }
            catch (Exception exception) when (attempt < Attempts && exception is IOException or UnauthorizedAccessException && Path.Exists(path))
            {
                Thread.Sleep(MillisecondsBetweenAttempts);
            }
        }
    }
}
