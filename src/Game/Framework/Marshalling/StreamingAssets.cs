namespace Orvat.Framework;

/// <summary>Reads small files that came with the program, while the caller waits. A missing one is logged and is none.</summary>
public static class StreamingAssets
{
    public static byte[]? LoadData(string path) => Load(path, File.ReadAllBytes);

    public static string? LoadText(string path) => Load(path, File.ReadAllText);

    private static T? Load<T>(string path, Func<string, T> read) where T : class
    {
        try
        {
            return read(Path.Combine(Folders.Installed, path));
        }
        catch (Exception exception) when (exception is IOException or UnauthorizedAccessException)
        {
            Log.Error($"The installed file '{path}' can't be read: {exception.Message}");
            return null;
        }
    }
}
