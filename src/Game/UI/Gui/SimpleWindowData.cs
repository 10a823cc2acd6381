namespace Orvat.Framework.Gui;

/// <summary>How a simple window lets itself be closed.</summary>
public sealed class SimpleWindowData(bool closeButtonVisible, bool outerTapEnable)
{
    public bool CloseButtonVisible { get; } = closeButtonVisible;

    public bool OuterTapEnable { get; } = outerTapEnable;
}
