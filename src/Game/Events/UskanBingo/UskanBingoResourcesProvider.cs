using Orvat.DeveVudodad.LiveOps.Impl.TokenEvents;
using Orvat.Framework.Assets;

namespace Orvat.HollinOfUsko.UskanBingo;

public sealed class UskanBingoResourcesProvider : TokenEventResources<UskanBingoBalanceConfig>
{
    [Authored] private Dictionary<string, DocumentReference<UskanBingoBalanceConfig>> _uskanBingoConfigs = [];

    public override IReadOnlyDictionary<string, DocumentReference<UskanBingoBalanceConfig>> Configs => _uskanBingoConfigs;
}
