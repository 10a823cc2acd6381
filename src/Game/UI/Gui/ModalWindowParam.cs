namespace Orvat.Framework.Gui;

/// <summary>A button of a <see cref="ModalWindow"/>.</summary>
public sealed class ModalWindowParam(string name, Action? onClick)
{
    public string Name { get; set; } = name;

    public Action? OnClick { get; set; } = onClick;
}
