using Google.Protobuf;
using Orvat.Framework;

namespace Orvat.HollinOfUsko.SyncData;

/// <summary>Which stored document, if any, takes the place of the one that came with the program.</summary>
public abstract class BaseSyncData(string name, string hash, string version, DataStorage storage, Action onChanged)
{
    /// <summary>What the server calls it.</summary>
    public string RepresentationApiResponseString => name;

    /// <summary>The file that holds it; empty when there is none.</summary>
    public string SyncDataHash { get; private set; } = hash;

    /// <summary>The version of the game that stored it.</summary>
    public string SyncDataVersion { get; private set; } = version;

    protected DataStorage DataStorage => storage;

    public static bool CheckVersion(string version) => version == Device.ApplicationVersion;

    public bool HasSyncData() => CheckVersion(SyncDataVersion) && storage.ContainsKey(SyncDataHash);

    /// <summary>The built-in document holds again.</summary>
    public void ClearSyncData() => Refer("");

    /// <summary>The document itself is stored already: a list that names what isn't there would help nobody.</summary>
    protected void Refer(string hash)
    {
        SyncDataHash = hash;
        SyncDataVersion = hash.Length == 0 ? "" : Device.ApplicationVersion;
        onChanged();
    }
}

/// <inheritdoc/>
public sealed class ProtoSyncData<T>(string name, string hash, string version, DataStorage storage, MessageParser<T> parser, Action onChanged)
    : BaseSyncData(name, hash, version, storage, onChanged)
    where T : class, IMessage<T>
{
    /// <summary>None if nothing was sent. What can't be read is logged, for no player may be kept out by it.</summary>
    public T? LoadSyncData()
    {
        if (SyncDataHash.Length == 0)
            return null;
        try
        {
            using var stream = DataStorage.Read(SyncDataHash);
            return parser.ParseFrom(stream);
        }
        catch (Exception exception)
        {
            Log.Error($"#SyncData# The server's '{RepresentationApiResponseString}' can't be read, the built-in one is used: {exception.Message}");
            return null;
        }
    }

    /// <summary>Holds from the next start on. Where it can't be written, all stays as it was and the caller hears of it.</summary>
    public void SetSyncData(T message, string hash)
    {
        DataStorage.WriteAllBytes(hash, message.ToByteArray());
        Refer(hash);
    }
}

/// <summary>The same for a plain record.</summary>
public sealed class JsonSyncData<T>(string name, string hash, string version, DataStorage storage, Action onChanged)
    : BaseSyncData(name, hash, version, storage, onChanged)
    where T : class
{
    /// <inheritdoc cref="ProtoSyncData{T}.LoadSyncData"/>
    public T? LoadSyncData()
    {
        if (SyncDataHash.Length == 0)
            return null;
        try
        {
            return RecordJson.Read<T>(DataStorage.ReadAllText(SyncDataHash));
        }
        catch (Exception exception)
        {
            Log.Error($"#SyncData# The server's '{RepresentationApiResponseString}' can't be read: {exception.Message}");
            return null;
        }
    }

    /// <inheritdoc cref="ProtoSyncData{T}.SetSyncData"/>
    public void SetSyncData(T record, string hash)
    {
        DataStorage.WriteAllText(hash, RecordJson.Write(record));
        Refer(hash);
    }
}
