namespace Orvat.Framework.Gui;

/// <summary>The localization keys of a window's title and text.</summary>
public sealed class LocalizedWindowData
{
    [Authored, LocalizationKey] private string _header = "";
    [Authored, LocalizationKey] private string _description = "";

    public LocalizedWindowData()
    {
    }

    public LocalizedWindowData(string header, string description) => (_header, _description) = (header, description);

    public string Header => _header;

    public string Description => _description;
}
