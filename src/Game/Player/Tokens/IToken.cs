using R3;

namespace Orvat.DeveVudodad.Tokens;

/// <summary>One thing that the player owns by number. Only transactions change it.</summary>
public interface IToken
{
    int Id { get; }

    ReadOnlyReactiveProperty<int> Amount { get; }

    /// <summary>Localization keys.</summary>
    string Name { get; }

    string Description { get; }

    string UnlockText { get; }

    Sprite? Icon { get; }

    /// <summary>The token as an object of the interface.</summary>
    SceneObject? ViewTemplate { get; }

    /// <summary>Raised by each change, also by one that leaves the amount as it was.</summary>
    event Action? OnChanged;

    /// <summary>An amount as players read it, such as "x5" or "1h 30m".</summary>
    string ValueToString(int value);

    /// <summary>For the token service alone.</summary>
    void AddToAmount(int diffValue);
}
