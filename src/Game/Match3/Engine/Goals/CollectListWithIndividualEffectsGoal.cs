using Orvat.DeveVudodad.Match3.Impl.Core.Items;

namespace Orvat.DeveVudodad.Match3.Impl.Core.LevelGoals;

/// <summary>Counts contents of several kinds, each with its own flight.</summary>
public class CollectListWithIndividualEffectsGoal : CollectionListGoal
{
    [Authored] private List<ContentWithCollectionEffect> _collectionEffectsByContent = [];

    protected override IEffect? GetFlight(BaseSlotContent victim) =>
        _collectionEffectsByContent.FindLast(entry => entry.Content?.EqualContent(victim) == true).CollectionEffect ?? base.GetFlight(victim);

    /// <summary>A kind of content and its flight.</summary>
    public record struct ContentWithCollectionEffect(BaseSlotContent? Content, CollectionEffect? CollectionEffect);
}
