using Orvat.DeveVudodad.Match3.Impl.Core;
using Orvat.DeveVudodad.Match3.Impl.Core.Items.Chips;
using Orvat.Framework;
using Orvat.Framework.Assets;

namespace Orvat.DeveVudodad.Match3.Impl;

/// <summary>The names of all chips, for tools that offer them.</summary>
public sealed class ChipNameDataProvider(
    IContentConfig? contentConfig, IAssets assets) : BaseIdProvider<ChipNameAttribute>(FindNames(contentConfig))
{
    public IAssets Assets => assets;

    private static string[] FindNames(IContentConfig? contentConfig) =>
        contentConfig is null
            ? []
            : [.. from entry in contentConfig.ContentItems where entry.item.Load()?.GetComponent<BaseChip>() is not null select entry.Name];
}
