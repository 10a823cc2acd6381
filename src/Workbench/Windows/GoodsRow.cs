using System.Globalization;
using Engine;
using Engine.UI;
using Orvat.Framework;

namespace Workbench.Windows;

public sealed class GoodsRow : Component, IDataConsumer<Goods>
{
    [Authored]
    public Image? Icon { get; set; }

    [Authored]
    public Text? Title { get; set; }

    [Authored]
    public Text? Price { get; set; }

    public void SetData(Goods data)
    {
        Icon!.Sprite = data.Icon;
        Title!.Value = data.Name;
        Price!.Value = data.Price.ToString(CultureInfo.InvariantCulture);
    }
}
