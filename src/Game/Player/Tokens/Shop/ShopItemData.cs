/*
 * Holds the authored look of one item, which ShopResourcesProvider finds by the item's id. The
 * icon may be null and the keys empty; TokenItemsPackage then shows no icon and leaves its title
 * text as it is.
 */
using Orvat.Framework;
using Orvat.Framework.Assets;

namespace Orvat.DeveVudodad.Tokens.Shop.Impl;

/// <summary>How something on sale looks.</summary>
public sealed class ShopItemData : DataAsset
{
    [Authored] private Sprite? _icon = null;
    [Authored, LocalizationKey] private string _titleLocalizationKey = "";
    [Authored, LocalizationKey] private string _descriptionLocalizationKey = "";
    [Authored] private AssetReference<SceneObject>? _customItemTemplate = null;

    public Sprite? Icon => _icon;

    public string TitleLocalizationKey => _titleLocalizationKey;

    public string DescriptionLocalizationKey => _descriptionLocalizationKey;

    /// <summary>None for those that look like all others.</summary>
    public IAssetReference<SceneObject>? CustomItemTemplate => _customItemTemplate;
}
