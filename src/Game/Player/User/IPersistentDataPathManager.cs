namespace Orvat.Framework.User;

/// <summary>Knows the current user and the folders that belong to them.</summary>
public interface IPersistentDataPathManager
{
    /// <summary>Empty until the metadata is read or saved.</summary>
    string UserId { get; }

    string CacheDataPath { get; }

    /// <summary>The user's folder, which exists; empty without a user.</summary>
    string PersistentDataPath { get; }

    string UserDataPath { get; }

    string SavesStoragePath { get; }

    /// <summary>Reads who the current user is; false when nobody was yet.</summary>
    bool TryLoadMetadata();

    void SaveMetadata(string userId);

    void DeleteMetadata();
}
