using Google.Protobuf;
using Orvat.Framework;

namespace Orvat.HollinOfUsko.SyncData;

/// <summary>A document that the server may have sent in place of the one that came with the program.</summary>
public sealed class ProtoSyncData<T>(string name, string hash, DataStorage storage, MessageParser<T> parser) where T : class, IMessage<T>
{
    /// <summary>The file that holds it; empty when there is none.</summary>
    public string SyncDataHash => hash;

    /// <summary>None if nothing was sent. What can't be read is logged, for no player may be kept out by it.</summary>
    public T? LoadSyncData()
    {
        if (hash.Length == 0)
            return null;
        try
        {
            using var stream = storage.Read(hash);
            return parser.ParseFrom(stream);
        }
        catch (Exception exception)
        {
            Log.Error($"#SyncData# The server's '{name}' can't be read, the built-in one is used: {exception.Message}");
            return null;
        }
    }
}
