/*
 * Holds the authored data of the side stories: their stages and titles, the texts and emotions of
 * their tellers, and the portraits of their givers. Stories are found by character and quest id,
 * the rest by character alone. Characters are authored as CharacterId but asked for as int, so the
 * lookups cast between the two. A missing story gives false, a missing portrait null.
 */
using System.Diagnostics.CodeAnalysis;
using Orvat.DeveVudodad.Quests.Impl;
using Orvat.Framework.Assets;
using Orvat.HollinOfUsko.Characters.Data;

namespace Orvat.DeveVudodad.SideCharacterQuests.Impl;

/// <summary>The stories of the islanders.</summary>
public sealed class SideCharacterQuestsConfig : DataAsset
{
    [Authored] private int _triggerLevel = 0;
    /// <summary>
    /// A character without an entry simply has no stories; the lookup then answers false.
    /// </summary>
    [Authored] private Dictionary<CharacterId, List<SideCharacterQuestData>> _sideQuestsDataByCharacter = [];

    /// <summary>The stories are open from the next level on.</summary>
    public int TriggerLevel => _triggerLevel;

    /// <summary>They never count as new.</summary>
    [Authored]
    public CharacterId[] UncoveredCharacters { get; set; } = [];

    public bool TryGetSideCharacterQuestData(int characterId, string questId, [NotNullWhen(true)] out SideCharacterQuestData? questData) =>
        TryGetSideCharacterQuestData((CharacterId)characterId, questId, out questData);

    public bool TryGetSideCharacterQuestData(CharacterId characterId, string questId, [NotNullWhen(true)] out SideCharacterQuestData? questData)
    {
        // Where two stories of a character share an id, the first in the list is taken.
        questData = _sideQuestsDataByCharacter.GetValueOrDefault(characterId)?.Find(quest => quest.Id == questId);
        return questData is not null;
    }

    public void SetNewQuestData(CharacterId characterId, SideCharacterQuestData questData)
    {
        if (!_sideQuestsDataByCharacter.TryGetValue(characterId, out var quests))
            _sideQuestsDataByCharacter[characterId] = quests = [];
        // New stories go to the end of the character's list, so one that is already there under
        // the same id is still the one found.
        quests.Add(questData);
    }
}

/// <summary>One story.</summary>
public sealed class SideCharacterQuestData
{
    /// <summary>Also names its levels, their balance, its saved progress and the text of its title: never change it.</summary>
    [Authored] private string _id = "";

    /// <summary>The first one serves the first two stages.</summary>
    [Authored] private List<string> _titleLocalKeys = [];
    /// <summary>
    /// The order and the step counts divide the saved number of won levels into stages. Changing
    /// them moves players who are in the middle of a story: 3 won levels end a first stage of 3
    /// steps, but leave one of 4 unfinished.
    /// </summary>
    [Authored] private List<SideCharacterStoryData> _story = [];
    [Authored] private CityObjectQuestGiverProvider _questGiverIdProvider = new();
    [Authored] private int _standardIconId = 2;

    public string Id => _id;

    public IReadOnlyList<ISideCharacterStory> Story => _story;

    public int StandardIconId => _standardIconId;

    public IQuestGiverIdProvider QuestGiverIdProvider => _questGiverIdProvider;

    /// <summary>
    /// With three keys, stage 2 takes the second, stage 3 the third, and later stages stay with the
    /// third. The empty list is answered first, because Math.Clamp throws when its upper bound,
    /// here -1, is below the lower one.
    /// </summary>
    public string GetTitleLocalKeyForStage(int stageIndex) =>
        _titleLocalKeys.Count == 0 ? "" : _titleLocalKeys[Math.Clamp(stageIndex - 1, 0, _titleLocalKeys.Count - 1)];
}

/// <inheritdoc/>
public sealed class SideCharacterStoryData(string localKey, int stepsCount) : ISideCharacterStory
{
    [Authored] private string _localKey = localKey;
    /// <summary>
    /// How many levels must be won in this stage before the story moves on.
    /// </summary>
    [Authored] private int _stepsCount = stepsCount;

    public SideCharacterStoryData()
        : this("", 0)
    {
    }

    public string LocalKey => _localKey;

    public int StepsCount => _stepsCount;
}

/// <summary>What the windows of the stories say. A text that is missing is empty.</summary>
public sealed class SideCharacterQuestsLocalesConfig : DataAsset
{
    [Authored] private List<CharacterLocaleData> _levelStartTitleLocalKeys = [];
    [Authored] private string _defaultLevelStartDescriptionLocalKey = "";
    [Authored] private string _defaultWellDoneDescriptionLocalKey = "";

    public string DefaultLevelStartDescriptionLocalKey => _defaultLevelStartDescriptionLocalKey;

    public string DefaultWellDoneDescriptionLocalKey => _defaultWellDoneDescriptionLocalKey;

    /// <summary>Whose story it is.</summary>
    public string GetCharacterLocale(int characterId) => _levelStartTitleLocalKeys.Find(locale => locale.CharacterId == characterId)?.LocalKey ?? "";
}

public sealed class CharacterLocaleData
{
    [Authored] private CharacterId _characterId = default;
    [Authored] private string _localKey = "";

    /// <summary>
    /// As a number, to compare with the character ids that quests and the save use.
    /// </summary>
    public int CharacterId => (int)_characterId;

    public string LocalKey => _localKey;
}

/// <summary>How people look while they tell their story. One that is missing is empty.</summary>
public sealed class SideCharacterQuestsEmotionsProvider : DataAsset
{
    [Authored] private List<CharacterEmotionData> _defaultSideQuestEmotions = [];

    /// <summary>
    /// The first entry for a character counts.
    /// </summary>
    public string GetCharacterEmotion(int characterId) => _defaultSideQuestEmotions.Find(look => look.CharacterId == characterId)?.Emotion ?? "";
}

public sealed class CharacterEmotionData
{
    [Authored] private CharacterId _characterId = default;
    [Authored] private string _emotion = "";

    public int CharacterId => (int)_characterId;

    public string Emotion => _emotion;
}

/// <summary>The faces in the hearts over the givers.</summary>
public sealed class SideCharacterQuestsGiversPortraitsConfig : DataAsset
{
    [Authored] private Dictionary<CharacterId, AssetReference<SceneObject>> _portraitsByCharacters = [];

    /// <summary>
    /// Null for a character without a portrait, so callers have to do without one.
    /// </summary>
    public IAssetReference<SceneObject>? GetPortraitReferenceByCharacter(int characterId) => _portraitsByCharacters.GetValueOrDefault((CharacterId)characterId);
}
