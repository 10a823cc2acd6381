namespace Orvat.DeveVudodad.Characters.Tasks;

/// <summary>Needs places of the city, by their names.</summary>
public interface IWaypointTask
{
    IEnumerable<string> Waypoints { get; }
}
