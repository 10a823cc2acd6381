using System.Diagnostics.CodeAnalysis;
using Orvat.DeveVudodad.LiveOps.Impl.TokenEvents;
using Orvat.Framework.Assets;

namespace Orvat.HollinOfUsko.UskanBingo;

public sealed class UskanBingoResourcesProvider : TokenEventResources
{
    [Authored] private Dictionary<string, TextAssetReference> _uskanBingoConfigs = [];

    public override bool TryGetConfig(string variant, [NotNullWhen(true)] out TextAssetReference? config) => _uskanBingoConfigs.TryGetValue(variant, out config);
}
