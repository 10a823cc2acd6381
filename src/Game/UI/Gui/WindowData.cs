namespace Orvat.Framework.Gui;

/// <summary>How a simple window lets itself be closed.</summary>
public sealed class SimpleWindowData(bool closeButtonVisible, bool outerTapEnable)
{
    public bool CloseButtonVisible { get; } = closeButtonVisible;

    public bool OuterTapEnable { get; } = outerTapEnable;
}

/// <summary>The keys of a window's title and text.</summary>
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

/// <summary>A button of a <see cref="ModalWindow"/>.</summary>
public sealed class ModalWindowParam(string name, Action? onClick)
{
    public string Name { get; set; } = name;

    public Action? OnClick { get; set; } = onClick;
}
