using Orvat.DeveVudodad.Match3.Impl.Core;
using Orvat.DeveVudodad.Match3.Impl.Core.Items.Chips;
using Orvat.Framework;
using Orvat.Framework.Assets;

namespace Orvat.DeveVudodad.Match3.Impl;

/// <summary>The names of all chips, for tools that offer them.</summary>
public sealed class ChipNameDataProvider(IContentConfig? contentConfig, IAssets assets) : BaseIdProvider<ChipNameAttribute>(
    contentConfig?.ContentItems.Where(entry => assets.GetAsset(entry.item)?.GetComponent<BaseChip>() is not null).Select(entry => entry.Name).ToArray());
