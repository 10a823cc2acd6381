using Engine;

namespace Workbench.Windows;

public sealed record Goods
{
    public string Name { get; set; } = "";

    public Sprite? Icon { get; set; }

    public int Price { get; set; }
}
