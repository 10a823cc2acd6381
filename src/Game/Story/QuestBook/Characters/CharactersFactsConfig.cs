using Orvat.DeveVudodad.CutScenes;
using Orvat.HollinOfUsko.Characters.Data;

namespace Orvat.DeveVudodad.Quests.Impl.QuestsAggregator;

/// <summary>What there is to know about the people of the story.</summary>
public sealed class CharactersFactsConfig : DataAsset
{
    [Authored] private List<CharacterFactsData> _characterFactsDatas = [];

    /// <summary>Invites who has not read any of it.</summary>
    [Authored]
    public CutsceneDataStruct Lesson { get; private set; } = new();

    /// <summary>So much must be known before that.</summary>
    [Authored]
    public int FactsUntilLesson { get; private set; }

    public IReadOnlyList<CharacterFactsData> CharacterFactsDatas => _characterFactsDatas;

    public CharacterFactsData? GetCharacterFactsDataById(int characterId) => _characterFactsDatas.SingleOrDefault(data => data.CharacterId == characterId);
}

/// <summary>The texts are localization keys.</summary>
public sealed class CharacterFactsData
{
    [Authored] private CharacterId _characterId = default;
    [Authored] private Sprite? _characterIcon = null;
    [Authored] private Dictionary<string, Sprite> _characterIconsBySkin = [];
    [Authored] private Sprite? _lockedCharacterIcon = null;
    [Authored] private string _characterName = "";
    [Authored] private string _characterFullName = "";
    [Authored] private List<CharacterFactsPart> _characterFactsParts = [];

    public int CharacterId => (int)_characterId;

    public Sprite? LockedCharacterIcon => _lockedCharacterIcon;

    public string CharacterName => _characterName;

    /// <summary>May be empty: then the name serves.</summary>
    public string CharacterFullName => _characterFullName;

    /// <summary>They become known one after the other.</summary>
    public IReadOnlyList<CharacterFactsPart> CharacterFactsParts => _characterFactsParts;

    /// <summary>Most look alike in everything they wear.</summary>
    public Sprite? GetCharacterIcon(string skin) => _characterIconsBySkin.GetValueOrDefault(skin) ?? _characterIcon;

    public CharacterFactsPart? GetCharacterFactsPartWithIndex(int index) => _characterFactsParts.ElementAtOrDefault(index);
}

/// <summary>Facts that become known together.</summary>
public sealed class CharacterFactsPart
{
    [Authored] private bool _isAvailableFromStart = false;
    [Authored(IsShortForm = true)] private string[] _characterFactsKeys = [];

    public bool IsAvailableFromStart => _isAvailableFromStart;

    public IReadOnlyList<string> CharacterFactsKeys => _characterFactsKeys;
}
