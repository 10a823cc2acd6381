/*
 * Pairs a character with the name of an emotion, as a value that content can author. The interface
 * shows the character as a plain number and as text, while EmotionData keeps the typed id.
 */
using Orvat.HollinOfUsko.Characters.Data;

namespace Orvat.DeveVudodad.Quests.Characters
{
    /// <summary>A character, and the face they make.</summary>
    public interface IEmotionData : IEquatable<IEmotionData>
    {
        int CharacterId { get; }

        string CharacterName { get; }

        string Emotion { get; set; }
    }
}

namespace Orvat.DeveVudodad.Quests.Characters.Impl
{
    public sealed class EmotionData(CharacterId characterId, string emotion) : IEmotionData
    {
        [Authored] private CharacterId _characterId = characterId;
        [Authored] private string _emotion = emotion;

        /// <summary>
        /// Leaves the emotion empty rather than null, so that it can be compared and hashed before
        /// it is filled.
        /// </summary>
        public EmotionData()
            : this(default, "")
        {
        }

        public int CharacterId => (int)_characterId;

        public string CharacterName => _characterId.ToString();

        public string Emotion
        {
            get => _emotion;
            set => _emotion = value;
        }

        public bool Equals(IEmotionData? other) => other is not null && other.CharacterId == CharacterId && other.Emotion == Emotion;

        public override bool Equals(object? obj) => Equals(obj as IEmotionData);

        /// <summary>
        /// Changes when Emotion is set, so don't set it while this is a key in a dictionary or set.
        /// </summary>
        public override int GetHashCode() => HashCode.Combine(CharacterId, Emotion);
    }
}
