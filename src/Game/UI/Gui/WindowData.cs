namespace Orvat.Framework.Gui;

/// <summary>How a simple window lets itself be closed.</summary>
public sealed class SimpleWindowData(bool closeButtonVisible, bool outerTapEnable)
{
    public bool CloseButtonVisible { get; } = closeButtonVisible;

    public bool OuterTapEnable { get; } = outerTapEnable;
}

/// <summary>A button of a <see cref="ModalWindow"/>.</summary>
public sealed class ModalWindowParam(string name, Action? onClick)
{
    public string Name { get; set; } = name;

    public Action? OnClick { get; set; } = onClick;
}
