using Orvat.DeveVudodad.Characters.Impl;
using Orvat.DeveVudodad.GameProgress;
using Orvat.HollinOfUsko.Characters.Data;

namespace Orvat.DeveVudodad.Characters;

/// <summary>What the story has made of the people of the city.</summary>
public interface ICharactersControlMechanism
{
    /// <summary>What has waited has happened. People go other ways from now on.</summary>
    event Action? OnWaitingTriggersActivated;

    /// <summary>All who live there, in the order in which they came.</summary>
    IReadOnlyList<CharacterId> ActiveCharacters { get; }

    bool TryGetCharacterVisibility(CharacterId id);

    bool IsWayPointGroupAvailable(CharacterId id, string wayPointGroup);

    /// <param name="playerId">Names the scene, by its cut-scene player.</param>
    CharacterBasePositionData? GetCharacterBasePositionData(CharacterId id, string playerId);

    /// <inheritdoc cref="GetCharacterBasePositionData"/>
    CharacterBaseAnimationData? GetCharacterBaseAnimationData(CharacterId id, string playerId);

    IReadOnlyList<Props> GetActivePropsForCharacter(CharacterId id);

    /// <summary>The skin of their figure; empty for the everyday one.</summary>
    string GetActiveMaterialForCharacter(CharacterId id);

    /// <summary>Lets happen what waits until the player has seen the scenes about it.</summary>
    void ActivateWaitingTriggers();

    /// <summary>The game was closed before the player had seen the scenes about these, so they wait once more.</summary>
    void WaitAgain(IReadOnlyCollection<IProgressTrigger> triggers);
}
