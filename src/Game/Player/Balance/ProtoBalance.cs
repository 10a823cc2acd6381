using Google.Protobuf;
using Orvat.Framework;
using Orvat.HollinOfUsko.Balance.Data;

namespace Orvat.HollinOfUsko.Balance.Impl;

/// <summary>The balance that came with the program.</summary>
public sealed class ProtoBalance : ProtoStreamingData<BalanceData>
{
    protected override MessageParser<BalanceData> Parser => BalanceData.Parser;
}
