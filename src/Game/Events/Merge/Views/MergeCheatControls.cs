using Engine.UI;
using Orvat.DeveVudodad.Merge;
using Orvat.DeveVudodad.Tokens;
using Orvat.Framework.Cheats;

namespace Orvat.HollinOfUsko.Merge;

/// <summary>Testers' parcels, at the table.</summary>
public sealed class MergeTokensCheatButton : CheatComponent<IMergeModel>
{
    [Inject] private ITokens _tokens = null!;

    [Authored] private int _amount = 10;
    [Authored] private Button _button = null!;

    protected override void OnWake()
    {
        base.OnWake();
        _button.Clicked += () => _tokens.CarryOut(_tokens.CreateTransaction((int)TokenId.Merge, _amount, "cheats"));
    }
}

/// <summary>A number that testers choose. It is shown counted from 1.</summary>
public sealed class CardValueSettingsPanel : Component
{
    [Authored] private Text _valueText = null!;
    [Authored] private int _minValue = 0;
    [Authored] private int _maxValue = 0;
    [Authored] private Button _lessButton = null!;
    [Authored] private Button _moreButton = null!;

    public int Value { get; private set; } = -1;

    protected override void OnWake()
    {
        _lessButton.Clicked += () => Show(Value - 1);
        _moreButton.Clicked += () => Show(Value + 1);
    }

    private void Show(int value)
    {
        Value = Math.Clamp(value, _minValue, _maxValue);
        _valueText.Value = $"{Value + 1}";
    }
}

/// <summary>What the next parcel holds: a thing of a shelf.</summary>
public sealed class AddCardsCheatsPanel : CheatComponent<IMergeModel>
{
    [Inject] private ICardsSpawner _cardsSpawner = null!;
    [Inject] private ICardsDataProvider _cardsDataProvider = null!;

    [Authored] private CardValueSettingsPanel _collectionSettingsPanel = null!;
    [Authored] private CardValueSettingsPanel _levelSettingsPanel = null!;
    [Authored] private Button _addCardButton = null!;

    protected override void OnWake()
    {
        base.OnWake();
        _addCardButton.Clicked += AddCardToQueue;
    }

    private void AddCardToQueue()
    {
        // Shelves differ in length.
        if (_cardsDataProvider.HasCardInCurrentSeason(_collectionSettingsPanel.Value, _levelSettingsPanel.Value))
            _cardsSpawner.AddCardToQueue(_collectionSettingsPanel.Value, _levelSettingsPanel.Value);
    }
}

/// <summary>Fills the shelf that stands before the tester up to a thing; the first button empties it.</summary>
public sealed class MergeCollectionCheatsView : CheatComponent<IMergeCollection>
{
    [Inject] private IMergeCollection _mergeCollection = null!;

    [Authored] private List<Button> _levelButtons = [];
    [Authored] private MergeCollectionListWindow _collectionListWindow = null!;

    protected override void OnWake()
    {
        base.OnWake();
        foreach (var (index, button) in _levelButtons.Index())
            button.Clicked += () => OnLevelButtonClick(index);
    }

    private void OnLevelButtonClick(int buttonIndex)
    {
        _mergeCollection.SetCardsUpToLevelAsSeen(_collectionListWindow.GetCollectionId(), buttonIndex - 1);
        _collectionListWindow.Refresh();
    }
}
