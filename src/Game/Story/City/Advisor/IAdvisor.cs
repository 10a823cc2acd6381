using Orvat.Framework;
using R3;

namespace Orvat.DeveVudodad.Advisor;

/// <summary>Points at what the player may be looking for.</summary>
public interface IAdvisor : IModule;

/// <summary>Knows what to point at.</summary>
public interface INavigator
{
    /// <summary>Holds an <see cref="IPointerData"/>; none if there is nothing to point at.</summary>
    /// <param name="children">Of the advisor's object.</param>
    DataProvider? GetNavigationData(IReadOnlyList<Transform> children);
}

public interface IPointerData
{
    /// <summary>In the world of the advisor's layer.</summary>
    ReadOnlyReactiveProperty<Vector3> Target { get; }

    ReadOnlyReactiveProperty<bool> IsVisible { get; }
}
