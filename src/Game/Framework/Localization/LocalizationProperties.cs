using Engine.UI;

namespace Orvat.Framework;

public class LocalizationKeyProperty
{
    [Authored, LocalizationKey] private string _localizationKey = "";

    public string LocalizationKey => _localizationKey;
}
