namespace Engine;

/// <summary>Where the game may read and write.</summary>
public static class Folders
{
    private static string _root = Path.Combine(
        Environment.GetFolderPath(Environment.SpecialFolder.LocalApplicationData, Environment.SpecialFolderOption.DoNotVerify), Device.ApplicationId);

    /// <summary>Belongs to the game alone; all other folders but the installed one lie in it. Set before anything is read.</summary>
    public static string Root
    {
        get => _root;
        set => _root = Path.GetFullPath(value);
    }

    /// <summary>What must outlive the program.</summary>
    public static string PersistentData => Make(Path.Combine(Root, "data"));

    /// <summary>What can be fetched or made anew.</summary>
    public static string Cache => Make(Path.Combine(Root, "cache"));

    /// <summary>Files that came with the program and are read as they stand.</summary>
    public static string Installed { get; set; } = BuiltContent.FindFolder(BuiltContent.Game) ?? AppContext.BaseDirectory;

    /// <summary>Makes the root, for the player's account alone, and answers its path.</summary>
    public static string MakeRoot()
    {
        Make(Root);
        try
        {
            // Windows keeps the whole folder for its user.
            if (!OperatingSystem.IsWindows())
                File.SetUnixFileMode(Root, UnixFileMode.UserRead | UnixFileMode.UserWrite | UnixFileMode.UserExecute);
        }
        catch (Exception exception) when (exception is IOException or UnauthorizedAccessException)
        {
            Log.Warning($"Others may read '{Root}': {exception.Message}");
        }
        return Root;
    }

    /// <summary>
    /// Sees to it that a folder exists, and answers its path. A file in its place is put aside. Where the disc refuses a folder, the game goes on:
    /// whoever writes there hears of it again.
    /// </summary>
    public static string Make(string path)
    {
        try
        {
            if (File.Exists(path))
                PutAside(path);
            Directory.CreateDirectory(path);
        }
        catch (Exception exception) when (exception is IOException or UnauthorizedAccessException)
        {
            Log.Error($"There is no folder '{path}', and none can be made: {exception.Message}");
        }
        return path;
    }

    private static void PutAside(string path)
    {
        var newPath = $"{path}.{Path.GetRandomFileName()}";
        File.Move(path, newPath);
        Log.Warning($"A file is where the folder '{path}' belongs: it is called '{newPath}' now");
    }
}
