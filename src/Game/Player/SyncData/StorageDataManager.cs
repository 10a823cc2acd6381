using Google.Protobuf;
using Orvat.DeveVudodad.Quests.Data;
using Orvat.Framework;
using Orvat.Framework.User;
using Orvat.HollinOfUsko.Balance.Data;
using Orvat.HollinOfUsko.RemoteConfigs;
using Orvat.HollinOfUsko.SyncData.Data;

namespace Orvat.HollinOfUsko.SyncData;

/// <summary>Knows the documents that the server has sent to the current user.</summary>
public sealed class StorageDataManager(IPersistentDataPathManager pathManager)
{
    private const string DATA_STORAGE_META_NAME = "DataStorageMeta";

    /// <summary>None before somebody is signed in.</summary>
    public ProtoSyncData<BalanceData>? BalanceProtoData { get; private set; }

    public ProtoSyncData<QuestTree>? QuestTreeProtoData { get; private set; }
    public ProtoSyncData<Config>? ConfigProtoData { get; private set; }

    /// <summary>Opens the current user's.</summary>
    public void CreateDataStorage()
    {
        var meta = ReadMeta(new DataStorage(pathManager.PersistentDataPath));
        var storage = new DataStorage(pathManager.CacheDataPath);
        BalanceProtoData = Create("balance", BalanceData.Parser);
        QuestTreeProtoData = Create("quest_tree", QuestTree.Parser);
        ConfigProtoData = Create("config", Config.Parser);

        ProtoSyncData<T> Create<T>(string name, MessageParser<T> parser) where T : class, IMessage<T> =>
            new(name, meta.SyncDataMetaById.TryGetValue(name, out var entry) ? entry.Hash : "", storage, parser);
    }

    private static ProtoSyncDataMeta ReadMeta(DataStorage storage)
    {
        if (!storage.ContainsKey(DATA_STORAGE_META_NAME))
            return new ProtoSyncDataMeta();
        try
        {
            return ProtoSyncDataMeta.Parser.ParseJson(storage.ReadAllText(DATA_STORAGE_META_NAME));
        }
        catch (Exception exception)
        {
            Log.Error($"#SyncData# The list of the server's documents can't be read: {exception.Message}");
            return new ProtoSyncDataMeta();
        }
    }
}
