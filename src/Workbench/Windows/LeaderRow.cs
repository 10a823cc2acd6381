using System.Globalization;
using Engine;
using Engine.UI;
using Orvat.Framework;

namespace Workbench.Windows;

public sealed class LeaderRow : Component, IDataConsumer<Leader>
{
    [Authored]
    public Text? Place { get; set; }

    [Authored]
    public Text? Title { get; set; }

    [Authored]
    public SceneObject? Look { get; set; }

    [Authored]
    public SceneObject? You { get; set; }

    public void SetData(Leader data)
    {
        Place!.Value = data.Place.ToString(CultureInfo.InvariantCulture);
        Title!.Value = data.Name;
        Look!.SetActive(!data.IsPlayer);
        You!.SetActive(data.IsPlayer);
    }
}
