using Engine;
using Orvat.Framework;

namespace Workbench.Windows;

/// <summary>Fills the list beside it.</summary>
public sealed class Shop : Component
{
    [Authored]
    public List<Goods> Goods { get; set; } = [];

    protected override void OnWake() => SceneObject.RequireComponent<IDataListConsumer>().SetData(Goods, null);
}
