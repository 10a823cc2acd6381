namespace Orvat.DeveVudodad.Quests.Impl.QuestsAggregator;

/// <summary>What the quest book tells of somebody.</summary>
public sealed class CharacterInfo
{
    public bool IsCharacterLocked { get; private set; } = true;

    public string CharacterName { get; private set; } = "";

    public string CharacterFullName { get; private set; } = "";

    public Sprite? CharacterIcon { get; private set; }

    public Sprite? LockedCharacterIcon { get; private set; }

    public IReadOnlyList<string> KnownFacts { get; private set; } = [];

    /// <summary>Those that the player has not read yet.</summary>
    public IReadOnlyList<string> NewFacts { get; private set; } = [];

    public void SetLockedCharacterData(Sprite? lockedCharacterIcon) => LockedCharacterIcon = lockedCharacterIcon;

    public void SetUnlockedCharacterData(string name, string fullName, Sprite? icon, IReadOnlyList<string> knownFacts, IReadOnlyList<string> newFacts)
    {
        IsCharacterLocked = false;
        (CharacterName, CharacterFullName, CharacterIcon) = (name, fullName, icon);
        (KnownFacts, NewFacts) = (knownFacts, newFacts);
    }

    public void MoveNewFactsToKnown() => (KnownFacts, NewFacts) = ([.. KnownFacts, .. NewFacts], []);
}
