using Engine.UI;
using Orvat.DeveVudodad.Merge;
using Orvat.DeveVudodad.Sound;
using Orvat.Framework.Gui;
using Orvat.Framework.Gui.Impl;

namespace Orvat.HollinOfUsko.Merge;

/// <summary>Opens a parcel with each click, as fast as the player clicks.</summary>
public sealed class MergeDeckView : Component
{
    [Inject] private ICardsSpawner _cardsSpawner = null!;
    [Inject] private IMergeDragAndInput _mergeInput = null!;
    [Inject] private IMergeAnalyticsLogger _analyticsLogger = null!;
    [Inject] private IViewStack _viewStack = null!;
    [Inject] private ISound _sound = null!;
    [Inject] private IMergeTutorialService _tutorial = null!;

    [Authored] private Button _addCardsButton = null!;

    /// <summary>Where things come out.</summary>
    [Authored] private SceneObject _parcel = null!;
    [Authored] private MergeFieldView _mergeFieldView = null!;
    [Authored] private SceneObject _noTokensViewTemplate = null!;
    [Authored] private TweenView _noPlaceHint = null!;
    [Authored] private ISoundData? _noPlaceSoundData = null;
    [Authored] private ISoundData? _spawnCardSoundData = null;

    protected override void OnEnable() => _addCardsButton.Clicked += SpawnCard;

    protected override void OnDisable() => _addCardsButton.Clicked -= SpawnCard;

    private void SpawnCard()
    {
        if (!_mergeInput.IsInputEnabled)
            return;
        var turn = _cardsSpawner.AddCard();
        if (turn.IsSpendTokensFailed)
        {
            ShowNoTokensAsync().Forget();
        }
        else if (turn.IsGetPositionFailed)
        {
            Play(_noPlaceSoundData);
            // The lesson has no more than a few cells, and its own words for what to do.
            if (!_tutorial.IsTutorialInProcess)
                _noPlaceHint.Show();
        }
        else
        {
            Play(_spawnCardSoundData);
            _mergeFieldView.BeginActivity();
            var cell = _mergeFieldView.GetCell(turn.Cell);
            cell.WithLockAsync(cell.SpawnCard(turn.CardData!, _parcel).FlyHomeAsync).Forget();
        }
    }

    private async Task ShowNoTokensAsync()
    {
        using var hold = _mergeInput.HoldInput();
        _analyticsLogger.OpenNoTokens();
        await _viewStack.ShowModalView(new ViewData(_noTokensViewTemplate, LayersId.Main));
        _analyticsLogger.BackToPrevDlgType();
    }

    private void Play(ISoundData? sound)
    {
        if (sound is not null)
            _sound.PlaySound(sound);
    }
}
