using Orvat.DeveVudodad.Merge;

namespace Orvat.HollinOfUsko.Merge;

/// <summary>Introduces Barbara the first time that the table is full and nothing on it goes together.</summary>
public sealed class TrashTutorialActivator : Component
{
    [Inject] private ICardsSpawner _cardsSpawner = null!;
    [Inject] private IMergeModel _mergeModel = null!;
    [Inject] private IMergeTutorialService _tutorialService = null!;

    protected override void OnEnable() => _cardsSpawner.OnSpawnCard += TryShow;

    protected override void OnStart() => TryShow();

    protected override void OnDisable() => _cardsSpawner.OnSpawnCard -= TryShow;

    private void TryShow()
    {
        if (!_cardsSpawner.TryGetSpawnPosition(out _) && !_mergeModel.TryGetAvailableMove(out _))
            _tutorialService.ShowTrashTutorial(DestroyToken).Forget();
    }
}
