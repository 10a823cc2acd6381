using Orvat.Framework.Assets;

namespace Orvat.Framework.Localization.Impl;

/// <summary>Where the texts of the game are, and those of its start.</summary>
public sealed class LocalizationData : DataAsset
{
    [Authored] private AssetReference<Locale> _locale = new();
    [Authored] private AssetReference<Locale> _localeLoading = new();

    public IAssetReference<Locale> Locale => _locale;

    public IAssetReference<Locale> LocaleLoading => _localeLoading;
}
