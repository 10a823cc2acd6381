namespace Orvat.DeveVudodad.Quests.Impl;

/// <summary>What the player has seen of the characters' facts and of completed chapters.</summary>
public interface IQuestsAggregatorStateSavePart
{
    /// <summary>Whose facts were unlocked last.</summary>
    int LastUpdatedCharacterId { get; set; }

    /// <summary>Completed chapters that still wait to be looked at: the saved list itself, to be changed in place.</summary>
    IList<int> UnwatchedChaptersIds { get; }

    void AddWatchedFacts(int characterId, IEnumerable<int> factsIndexes);

    IReadOnlyList<int> GetCharacterWatchedFacts(int characterId);

    /// <summary>Over all characters.</summary>
    int GetTotalWatchedFacts();
}
