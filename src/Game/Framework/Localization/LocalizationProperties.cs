using Engine.UI;

namespace Orvat.Framework;

/// <summary>The key of a text among a component's settings.</summary>
public class LocalizationKeyProperty
{
    [Authored(IsShortForm = true), LocalizationKey] private string _localizationKey = "";

    public string LocalizationKey => _localizationKey;
}

/// <summary>A key and the label that shows its text.</summary>
public sealed class LocalizedUITextProperty : LocalizationKeyProperty
{
    [Authored] private Text? _textField = null;

    public Text? TextField => _textField;
}
