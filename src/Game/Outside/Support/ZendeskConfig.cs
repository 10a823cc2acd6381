using Orvat.HollinOfUsko.Zendesk;

namespace Orvat.HollinOfUsko.RemoteConfigs;

public sealed partial class ZendeskConfig : IZendeskConfig
{
    private const int UsualTimeout = 10;

    int IZendeskConfig.Timeout => Timeout > 0 ? Timeout : UsualTimeout;

    IReadOnlyList<long> IZendeskConfig.FieldIds => FieldIds;
}
