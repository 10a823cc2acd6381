using Orvat.DeveVudodad.Match3.Impl.Core;
using Orvat.DeveVudodad.Quests.Impl;
using Orvat.Framework.Saves;

namespace Orvat.HollinOfUsko.Saver.Data;

public partial class CharactersFactsSave : IQuestsAggregatorStateSavePart, ISavesPart
{
    IList<int> IQuestsAggregatorStateSavePart.UnwatchedChaptersIds => UnwatchedChaptersIds;

    IList<int> IQuestsAggregatorStateSavePart.OwedChaptersIds => OwedChaptersIds;

    public void AddWatchedFacts(int characterId, IEnumerable<int> factsIndexes)
    {
        var watched = CharacterFactsById.GetAndAdd(characterId).ShownFactsIndexes;
        foreach (var fact in factsIndexes)
            watched.AddOnce(fact);
    }

    public IReadOnlyList<int> GetCharacterWatchedFacts(int characterId) =>
        CharacterFactsById.TryGetValue(characterId, out var facts) ? facts.ShownFactsIndexes : [];

    public int GetTotalWatchedFacts() => CharacterFactsById.Values.Sum(facts => facts.ShownFactsIndexes.Count);
}
