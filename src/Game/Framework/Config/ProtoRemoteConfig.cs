using Google.Protobuf;
using Orvat.Framework;
using Orvat.HollinOfUsko.RemoteConfigs;

namespace Orvat.HollinOfUsko.Configs.Impl;

/// <summary>The configuration that came with the program.</summary>
public sealed class ProtoRemoteConfig : ProtoStreamingData<RemoteConfig>
{
    protected override MessageParser<RemoteConfig> Parser => RemoteConfig.Parser;
}
