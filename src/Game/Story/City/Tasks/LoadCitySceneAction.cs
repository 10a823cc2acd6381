using Orvat.Framework.Graphs;

namespace Orvat.DeveVudodad.City.Tasks;

/// <summary>Leads home. What the graph has behind it is not reached: its scene goes.</summary>
public sealed class LoadCitySceneAction : FrameworkActionTask<ICitySceneController>
{
    [Inject] private ICitySceneController _city = null!;

    protected override void OnExecute() => _city.LoadCityScene();
}
