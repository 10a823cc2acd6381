using Engine.UI;
using Orvat.DeveVudodad.Merge;
using Orvat.Framework.Localization;

namespace Orvat.HollinOfUsko.Merge;

/// <summary>All shelves of the season. What is new there counts as seen from now on.</summary>
public sealed class MergeShelvesView : Component
{
    [Inject] private ICardsDataProvider _cardsDataProvider = null!;
    [Inject] private IMergeCollection _mergeCollection = null!;
    [Inject] private IMergeCollectionHint _mergeCollectionHint = null!;
    [Inject] private IInstantiator _instantiator = null!;
    [Inject] private ILocalization _localization = null!;

    [Authored] private MergeShelfView _shelfTemplate = null!;
    [Authored] private SceneObject _container = null!;

    /// <summary>Tells what the shelves are for, and how to come to the thing that was tapped.</summary>
    [Authored] private Text _hint = null!;
    [Authored] private string _hintKey = "";

    /// <summary>Once a day, for a shelf that is nearly full.</summary>
    [Authored] private string _nearlyKey = "";

    private readonly List<MergeShelfView> _shelves = [];

    protected override void OnEnable()
    {
        Explain(_hintKey);
        foreach (var id in _cardsDataProvider.GetAllCollections())
        {
            var shelf = _instantiator.Create(_shelfTemplate, _container);
            shelf.Initialize(id, Explain);
            _shelves.Add(shelf);
            _mergeCollection.SetCardsSeenForCollection(id);
            if (!_mergeCollectionHint.NeedShowHint(id))
                continue;
            _mergeCollectionHint.MarkHintShown();
            Explain(_nearlyKey);
        }
    }

    protected override void OnDisable()
    {
        _shelves.ForEach(shelf => shelf.OrNone()?.SceneObject.Destroy());
        _shelves.Clear();
    }

    private void Explain(string key) => _hint.Value = _localization.GetText(key);
}
