namespace Orvat.DeveVudodad.Characters;

public interface ICharactersAttitudeSave
{
    /// <summary>What the characters think of the player; those without entry do not care. The saved map itself.</summary>
    IDictionary<int, int> AttitudeById { get; }
}
