/*
 * Keeps the current user's id and derives from it the folders for cache, data and saves.
 * TryLoadMetadata or SaveMetadata has to set the id before the user's paths are of use. Reading
 * most of these paths also creates their folder.
 */
namespace Orvat.Framework.User.Impl;

/// <summary>Gives every user a folder named by their id. One file beside the folders names the current user.</summary>
public sealed class PersistentDataPathManager : IPersistentDataPathManager
{
    private const string Tag = "#PersistentDataPathManager# ";

    private readonly string _usersPath = Existing(Path.Combine(OrvatDataPath.PersistentDataPath, "Users"));

    public string UserId { get; private set; } = "";

    public string CacheDataPath => Existing(SafeFile.PathOf(OrvatDataPath.CacheDataPath, $"profile_{UserId}"));

    /// <summary>
    /// Empty while no user is known, so that the folder of all users isn't taken for one user's
    /// own.
    /// </summary>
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
            // On any failure the id keeps its former value and the caller gets false, just as when
            // there is no file.
            UserId = File.ReadAllText(MetaDataPath);
            return true;
        }
        catch (Exception exception)
        {
            Log.Exception(exception);
            return false;
        }
    }

    public void SaveMetadata(string userId)
    {
        if (userId == UserId)
            return;
        // Set before the file is written: if writing fails, this run still works for the new user,
        // but the next start won't find them in the file.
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

    /// <summary>
    /// Forgets the user for the next start only; UserId and the paths stay as they are in this run.
    /// </summary>
    public void DeleteMetadata() => File.Delete(MetaDataPath);

    private static string Existing(string path)
    {
        if (!Directory.Exists(path))
        {
            Log.Info($"{Tag}Create Directory. Path : {path}");
            Directory.CreateDirectory(path);
        }
        return path;
    }
}
