using Engine.UI;
using Orvat.DeveVudodad.Merge;
using Orvat.Framework.Localization;

namespace Orvat.HollinOfUsko.Merge;

/// <summary>All shelves of the season.</summary>
public sealed class MergeShelvesView : Component
{
    [Inject] private ICardsDataProvider _cardsDataProvider = null!;
    [Inject] private IMergeCollectionHint _mergeCollectionHint = null!;
    [Inject] private IInstantiator _instantiator = null!;
    [Inject] private ILocalization _localization = null!;

    [Authored] private MergeShelfView _shelfTemplate = null!;
    [Authored] private SceneObject _container = null!;

    /// <summary>Tells what the shelves are for.</summary>
    [Authored] private Text _hint = null!;
    [Authored] private string _hintKey = "";

    /// <summary>Once a day, for a shelf that is nearly full.</summary>
    [Authored] private string _nearlyKey = "";

    private readonly List<MergeShelfView> _shelves = [];

    protected override void OnEnable()
    {
        _hint.Value = _localization.GetText(_hintKey);
        foreach (var id in _cardsDataProvider.GetAllCollections())
        {
            var shelf = _instantiator.Create(_shelfTemplate, _container);
            shelf.Initialize(id);
            _shelves.Add(shelf);
            if (!_mergeCollectionHint.NeedShowHint(id))
                continue;
            _mergeCollectionHint.MarkHintShown();
            _hint.Value = _localization.GetText(_nearlyKey);
        }
    }

    protected override void OnDisable()
    {
        _shelves.ForEach(shelf => shelf.OrNone()?.SceneObject.Destroy());
        _shelves.Clear();
    }
}
