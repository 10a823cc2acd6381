using Orvat.DeveVudodad.LiveOps.Impl.TokenEvents;
using Orvat.Framework.Assets;

namespace Orvat.HollinOfUsko.LineEvents;

/// <inheritdoc/>
public abstract class LineEventResources<TBalance> : TokenEventResources<TBalance> where TBalance : class, ILineEventBalance
{
    [Authored] private Dictionary<string, DocumentReference<TBalance>> _configs = [];

    public override IReadOnlyDictionary<string, DocumentReference<TBalance>> Configs => _configs;
}

/// <summary>Of an event whose balance has no names of its own.</summary>
public abstract class LineEventResources : LineEventResources<LineEventBalance>;
