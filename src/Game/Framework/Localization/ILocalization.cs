using R3;

namespace Orvat.Framework.Localization;

/// <summary>Hands out the texts of the player's language, which follow when the language changes.</summary>
public interface ILocalization : IModule
{
    ReadOnlyReactiveProperty<int> CurrentLanguageId { get; }

    /// <summary>Whether somebody asked for the key before; the locale may have it or not.</summary>
    bool IsKeyExist(string key);

    /// <summary>The one text of a key, shared by all who ask for it.</summary>
    ReadOnlyReactiveProperty<string> GetLocalizedReactiveProperty(string key);
}
