using Orvat.DeveVudodad.Characters.Impl;

namespace Orvat.DeveVudodad.Characters.Tasks;

/// <summary>
/// Has somebody ready for what a scene wants of them. Those with which their part begins hold already when the player comes, while the scene waits.
/// </summary>
public interface IEntranceTask
{
    void Prepare(ICharacter character, CharactersControlByQuestConfig places);
}
