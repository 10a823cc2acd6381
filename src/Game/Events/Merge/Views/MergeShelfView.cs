using Engine.UI;
using Orvat.DeveVudodad.Collections;
using Orvat.DeveVudodad.Merge;
using Orvat.Framework.Localization;
using Orvat.Framework.OrvatTween;

namespace Orvat.HollinOfUsko.Merge;

/// <summary>A shelf with all that can stand on it. What the player never made shows its back.</summary>
public sealed class MergeShelfView : Component
{
    private const float SecondsBetweenNewCards = 0.12f;

    [Inject] private ICardsDataProvider _cardsDataProvider = null!;
    [Inject] private IMergeCollection _mergeCollection = null!;
    [Inject] private IInstantiator _instantiator = null!;
    [Inject] private ILocalization _localization = null!;

    [Authored] private Text _header = null!;
    [Authored] private SceneObject _container = null!;

    /// <summary>The thing stands in its first child.</summary>
    [Authored] private Button _slotTemplate = null!;
    [Authored] private ITweenSequenceData _showItemTween = null!;

    /// <summary>Seen on a full shelf.</summary>
    [Authored] private FinalItem _finalItem = null!;
    [Authored] private string _collectedHintKey = "";
    [Authored] private string _nonCollectedHintKey = "";
    [Authored] private string _firstItemHintKey = "";

    /// <param name="explain">Takes the key of a text.</param>
    public void Initialize(int collectionId, Action<string> explain)
    {
        var resources = _cardsDataProvider.GetCollectionResources(collectionId);
        _header.Value = _localization.GetText(resources.HeaderLocalText);
        if (_mergeCollection.IsCollectionCompleted(collectionId))
            _finalItem.SetCollectionItemCompleted();
        var cards = _mergeCollection.GetCardsInCollection(collectionId).Select(card => card.Level).ToHashSet();
        var newCards = _mergeCollection.GetOrderedCardsNotSeenInCollection(collectionId).Select(card => card.Level).ToList();
        for (var level = 0; level < _cardsDataProvider.CardsInCollectionCount(collectionId); level++)
        {
            var hasCard = cards.Contains(level);
            var slot = _instantiator.Create(_slotTemplate, _container);
            var picture = hasCard ? _cardsDataProvider.GetCardViewTemplate(collectionId, level)! : resources.FinalCardBackTemplate.Load()!;
            var thing = _instantiator.Create(picture, slot.SceneObject.Children[0]);
            thing.GetComponent<CardView>()?.DisableRaycast();
            var hint = hasCard ? _collectedHintKey : level == 0 ? _firstItemHintKey : _nonCollectedHintKey;
            slot.Clicked += () => explain(hint);
            if (newCards.IndexOf(level) is >= 0 and var place)
                _showItemTween.CreateTweenSequence(thing.Transform).Play(SecondsBetweenNewCards * place);
        }
    }
}
