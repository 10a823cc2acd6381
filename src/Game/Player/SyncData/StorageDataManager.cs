using Google.Protobuf;
using Orvat.DeveVudodad.Quests.Data;
using Orvat.Framework;
using Orvat.Framework.Assets.Impl;
using Orvat.Framework.User;
using Orvat.HollinOfUsko.Balance.Data;
using Orvat.HollinOfUsko.Network.Data;
using Orvat.HollinOfUsko.RemoteConfigs;
using Orvat.HollinOfUsko.SyncData.Data;

namespace Orvat.HollinOfUsko.SyncData;

/// <summary>Knows the documents that the server has sent to the current user.</summary>
public sealed class StorageDataManager(IPersistentDataPathManager pathManager) : IDisposable
{
    private const string DATA_STORAGE_META_NAME = "DataStorageMeta";
    private const string ASSETS_MANIFEST_KEY = "asset_bundle_manifest";

    private readonly List<BaseSyncData> _records = [];
    private DataStorage? _metaStorage;
    private DataStorage? _dataStorage;

    /// <summary>None before somebody is signed in.</summary>
    public ProtoSyncData<BalanceData>? BalanceProtoData { get; private set; }

    public ProtoSyncData<QuestTree>? QuestTreeProtoData { get; private set; }
    public ProtoSyncData<Config>? ConfigProtoData { get; private set; }

    /// <summary>The list of packs.</summary>
    public JsonSyncData<Manifest>? AssetsManifestJsonData { get; private set; }

    /// <summary>Opens the current user's.</summary>
    public void CreateDataStorage()
    {
        _records.Clear();
        _metaStorage = new DataStorage(pathManager.PersistentDataPath);
        var meta = ReadMeta(_metaStorage);
        var storage = _dataStorage = new DataStorage(pathManager.CacheDataPath);
        QuestTreeProtoData = Create(RepresentationApiResponse.FIELD_QUEST_TREE, QuestTree.Parser);
        BalanceProtoData = Create(RepresentationApiResponse.FIELD_BALANCE, BalanceData.Parser);
        ConfigProtoData = Create(RepresentationApiResponse.FIELD_CONFIG, Config.Parser);
        var list = EntryOf(ASSETS_MANIFEST_KEY);
        AssetsManifestJsonData = new JsonSyncData<Manifest>(ASSETS_MANIFEST_KEY, list.Hash, list.Version, storage, WriteMeta);
        _records.Add(AssetsManifestJsonData);

        SyncDataMeta EntryOf(string name) => meta.SyncDataMetaById.GetValueOrDefault(name) ?? new SyncDataMeta();

        ProtoSyncData<T> Create<T>(string name, MessageParser<T> parser) where T : class, IMessage<T>
        {
            var entry = EntryOf(name);
            var record = new ProtoSyncData<T>(name, entry.Hash, entry.Version, storage, parser, WriteMeta);
            _records.Add(record);
            return record;
        }
    }

    public bool IsSyncDataContainsKey(string key) => _records.Exists(record => record.SyncDataHash == key);

    /// <summary>Deletes the documents that no longer hold.</summary>
    public void ClearStorage()
    {
        foreach (var key in _dataStorage?.GetKeys().ToList() ?? [])
            if (!IsSyncDataContainsKey(key))
                Guarded.Run(() => _dataStorage!.Remove(key));
    }

    public void Dispose() => ClearStorage();

    private void WriteMeta()
    {
        var meta = new ProtoSyncDataMeta();
        foreach (var record in _records)
            meta.SyncDataMetaById[record.RepresentationApiResponseString] = new SyncDataMeta { Hash = record.SyncDataHash, Version = record.SyncDataVersion };
        _metaStorage!.WriteAllText(DATA_STORAGE_META_NAME, Google.Protobuf.JsonFormatter.Default.Format(meta));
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
