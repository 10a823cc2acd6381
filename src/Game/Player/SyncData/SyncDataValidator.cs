namespace Orvat.HollinOfUsko.SyncData;

/// <summary>Where a document is to be taken from.</summary>
public enum DataSources
{
    /// <summary>It came with the program.</summary>
    Local = 0,

    Storage = 1,
    Network = 2,
}

/// <summary>Decides by what the server offers whether a stored document still holds.</summary>
public static class SyncDataValidator
{
    /// <param name="networkHash">Of the server's document; empty if it offers none.</param>
    public static DataSources GetDataSource(string storageVersion, string storageHash, string networkHash, bool isAvailableNetwork) =>
        (storageVersion, networkHash) switch
        {
            ("", "") => DataSources.Local,
            ("", _) => DataSources.Network,
            (_, "") when isAvailableNetwork => DataSources.Local,
            (_, "") => BaseSyncData.CheckVersion(storageVersion) ? DataSources.Storage : DataSources.Network,
            _ => BaseSyncData.CheckVersion(storageVersion) && storageHash == networkHash ? DataSources.Storage : DataSources.Network,
        };

    /// <summary>Whether the stored document must not be used as it is. One that the server took back is forgotten.</summary>
    /// <param name="needObjects">Gets the names of those that have to be fetched.</param>
    public static bool IsSyncDataInvalid(BaseSyncData syncData, string networkHash, bool isHashDataSetValid, List<string>? needObjects = null)
    {
        var source = GetDataSource(syncData.SyncDataVersion, syncData.SyncDataHash, networkHash, isHashDataSetValid);
        if (source == DataSources.Network || (source == DataSources.Storage && !syncData.HasSyncData()))
            needObjects?.Add(syncData.RepresentationApiResponseString);
        if (source != DataSources.Local)
            return source == DataSources.Network;
        if (syncData.SyncDataVersion.Length == 0)
            return false;
        syncData.ClearSyncData();
        return true;
    }
}
