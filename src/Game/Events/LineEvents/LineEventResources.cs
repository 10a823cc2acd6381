using System.Diagnostics.CodeAnalysis;
using Orvat.DeveVudodad.LiveOps.Impl.TokenEvents;
using Orvat.Framework.Assets;

namespace Orvat.HollinOfUsko.LineEvents;

/// <inheritdoc/>
public abstract class LineEventResources : TokenEventResources
{
    [Authored] private Dictionary<string, TextAssetReference> _configs = [];

    public override bool TryGetConfig(string variant, [NotNullWhen(true)] out TextAssetReference? config) => _configs.TryGetValue(variant, out config);
}
