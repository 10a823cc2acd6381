using Google.Protobuf;
using Orvat.Framework;
using Orvat.HollinOfUsko.RemoteConfigs;
using Orvat.HollinOfUsko.SyncData;

namespace Orvat.HollinOfUsko.Configs.Impl;

/// <summary>The game configuration that came with the program.</summary>
public sealed class ProtoConfig : ProtoStreamingData<Config>
{
    protected override MessageParser<Config> Parser => Config.Parser;
}

/// <summary>Knows the game configuration that counts: the server's if there is one, else the built-in.</summary>
public sealed class ConfigProvider(ProtoConfig configAsset, StorageDataManager storageDataManager)
{
    /// <summary>Reads it anew each time.</summary>
    public Config GetConfig() => storageDataManager.ConfigProtoData?.LoadSyncData() ?? configAsset.LoadData() ?? new Config();
}
