using Orvat.DeveVudodad.Characters;
using Orvat.DeveVudodad.Characters.Tasks;
using Orvat.DeveVudodad.Quests.Impl;

namespace Orvat.DeveVudodad.CutScenes.Tasks;

/// <summary>Lets happen now what would wait until the scene is over: people come to a feast in their clothes for it.</summary>
public sealed class ActivateTriggersActionTask : BaseCharactersDataLoaderActionTask
{
    [Inject] private GameProgressData _gameProgressData = null!;
    [Inject] private ICharactersControlMechanism _characters = null!;

    protected override void OnExecute()
    {
        _gameProgressData.ActivateWaitingTriggers();
        _characters.ActivateWaitingTriggers();
        CharactersDataLoader.DressCharacters();
        EndAction();
    }
}
