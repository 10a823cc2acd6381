using Orvat.Framework;
using Orvat.Framework.Assets;

namespace Orvat.DeveVudodad.Purchases.Impl;

/// <summary>How something on sale for money looks.</summary>
public sealed class InAppData : DataAsset
{
    [Authored] private Sprite? _icon = null;
    [Authored, LocalizationKey] private string _titleLocalizationKey = "";
    [Authored, LocalizationKey] private string _descriptionLocalizationKey = "";
    [Authored] private TemplateReference _customItemTemplate = new();

    public Sprite? Icon => _icon;

    public string TitleLocalizationKey => _titleLocalizationKey;

    public string DescriptionLocalizationKey => _descriptionLocalizationKey;

    /// <summary>Takes the place of the shop's own template.</summary>
    public SceneObject? CustomItemTemplate => _customItemTemplate.Load();
}
