namespace Orvat.Framework.User.Impl;

/// <summary>Gives every user a folder named by their id. One file beside the folders names the current user.</summary>
public sealed class PersistentDataPathManager : IPersistentDataPathManager
{
    private const string Tag = "#PersistentDataPathManager# ";

    private readonly string _usersPath = Existing(Path.Combine(OrvatDataPath.PersistentDataPath, "Users"));

    public string UserId { get; private set; } = "";

    public string CacheDataPath => Existing(SafeFile.PathOf(OrvatDataPath.CacheDataPath, $"profile_{UserId}"));

    public string PersistentDataPath => UserId.Length == 0 ? "" : Existing(SafeFile.PathOf(_usersPath, UserId));

    public string UserDataPath => Path.Combine(PersistentDataPath, "UserData");

    public string SavesStoragePath => Existing(Path.Combine(PersistentDataPath, "Saves"));

    private string MetaDataPath => Path.Combine(_usersPath, "MetaData");

    public bool TryLoadMetadata()
    {
        if (!File.Exists(MetaDataPath))
            return false;
        try
        {
            using var reader = new StreamReader(SafeFile.Read(MetaDataPath));
            var userId = reader.ReadToEnd();
            UserId = Guid.TryParse(userId, out _) ? userId : FindLastPlayer();
        }
        catch (Exception exception)
        {
            Log.Exception(exception);
            UserId = FindLastPlayer();
        }
        return UserId.Length > 0;
    }

    public void SaveMetadata(string userId)
    {
        if (userId == UserId)
            return;
        UserId = userId;
        try
        {
            SafeFile.WriteAllText(MetaDataPath, userId);
        }
        catch (Exception exception)
        {
            Log.Exception(exception);
        }
    }

    public void DeleteMetadata() => File.Delete(MetaDataPath);

    /// <summary>A note of who plays that is damaged or out of reach must not cost them what they reached.</summary>
    private string FindLastPlayer()
    {
        var found = new DirectoryInfo(_usersPath).GetDirectories().Where(folder => Guid.TryParse(folder.Name, out _)).MaxBy(folder => folder.LastWriteTimeUtc);
        Log.Error($"{Tag}'{MetaDataPath}' names no player. The last one was {found?.Name ?? "nobody"}");
        return found?.Name ?? "";
    }

    private static string Existing(string path)
    {
        if (Directory.Exists(path))
            return path;
        Log.Info($"{Tag}Create Directory. Path : {path}");
        return Folders.Make(path);
    }
}
