namespace Orvat.DeveVudodad.Characters.Impl;

/// <summary>What somebody says in passing.</summary>
public sealed class CharacterDialogueComponent : Component
{
    private int _next;

    /// <summary>Localization keys, by the occasion.</summary>
    [Authored] private Dictionary<string, string[]> _phrases = [];

    /// <summary>Another one each time; none for somebody who has nothing to say to that.</summary>
    public string? FindPhrase(string occasion) =>
        _phrases.TryGetValue(occasion, out var phrases) ? phrases[_next++ % phrases.Length] : null;
}
