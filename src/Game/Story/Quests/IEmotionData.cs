namespace Orvat.DeveVudodad.Quests.Characters;

/// <summary>A character, and the face they make.</summary>
public interface IEmotionData
{
    int CharacterId { get; }

    string CharacterName { get; }

    string Emotion { get; set; }
}
