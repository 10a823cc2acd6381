namespace Engine;

/// <summary>Where the game may read and write.</summary>
public static class Folders
{
    private static string _root = Path.Combine(
        Environment.GetFolderPath(Environment.SpecialFolder.LocalApplicationData, Environment.SpecialFolderOption.Create), Device.ApplicationId);

    /// <summary>Belongs to the game alone; all other folders but the installed one lie in it. Set before anything is read.</summary>
    public static string Root
    {
        get => _root;
        set => _root = Path.GetFullPath(value);
    }

    /// <summary>What must outlive the program. The folder exists.</summary>
    public static string PersistentData => Existing("data");

    /// <summary>What can be fetched or made anew. The folder exists.</summary>
    public static string Cache => Existing("cache");

    /// <summary>Files that came with the program and are read as they stand.</summary>
    public static string Installed { get; set; } = BuiltContent.Find(BuiltContent.Game)?.Folder ?? AppContext.BaseDirectory;

    private static string Existing(string name) => Directory.CreateDirectory(Path.Combine(Root, name)).FullName;
}
