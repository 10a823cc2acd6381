namespace Orvat.DeveVudodad.City;

/// <summary>An object of the city that the story builds, level by level. The city knows its level; the object shows it.</summary>
public interface IUpgradableCityObject
{
    /// <summary>Prepares the object without a city, to look at it.</summary>
    void InitializeForEditor();

    /// <summary>Builds the next level before the player's eyes.</summary>
    void UpgradeToNextState(Action? callback);

    void SetToDefaultState();

    void ShowCurrentState(Action? callback);

    event Action OnUpgradeStart;
}

/// <summary>A part of an object whose parts change together.</summary>
public interface IAnimatedUpgradablePart
{
    void Initialize(int cityObjectId);

    void ShowState(int level);

    void UpgradeToNextState();

    /// <summary>In seconds; 0 when there is no next level.</summary>
    double GetUpgradeAnimationDuration();
}
