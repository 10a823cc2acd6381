using Orvat.HollinOfUsko.Characters.Data;

namespace Orvat.DeveVudodad.Characters;

/// <summary>The people of a scene.</summary>
public interface ICharactersDataLoader
{
    /// <summary>None, with an error, for somebody who is not there.</summary>
    ICharacter? GetCharacterById(CharacterId id);

    /// <summary>All stay where they are until the scene that asked for it is over.</summary>
    void SetAllCharacterMovementFree();

    void SetAllCharacterDefaultAnimation();

    /// <summary>Those of a scene whose part is over go about their day again, while it goes on. Whoever sits or sleeps stays there.</summary>
    /// <param name="isAllCharacterRotate">They turn to the player first.</param>
    /// <param name="people">None for all.</param>
    void ResetCharactersMovementAndRotations(bool isAllCharacterRotate, IReadOnlyCollection<CharacterId> people);

    /// <summary>Everybody walks as fast as they usually do.</summary>
    void ResetCharactersSpeed();

    /// <summary>Everybody puts on what the story has for them now.</summary>
    void DressCharacters();

    /// <summary>The skin in which somebody is seen; none for whoever is not there.</summary>
    string? FindMaterial(CharacterId id);

    void SetCharacterVisibility(CharacterId id, bool isVisible);

    /// <summary>Whoever has no part in the scene so far fades away until it is over, as when the town sleeps.</summary>
    void HideAllActiveCharacters(float seconds);

    void ShowAllActiveCharacters(float seconds);

    /// <summary>Whoever a scene has called together turns to the one of them who speaks now, or to nobody.</summary>
    /// <param name="emotion">How they say it, by the name of their face.</param>
    void ListenTo(CharacterId? speaker, string emotion = "calm");

    /// <summary>Where those of them stand whom a cut scene leads at the moment.</summary>
    IReadOnlyList<Vector3> FindCalled(IEnumerable<CharacterId> people);
}
