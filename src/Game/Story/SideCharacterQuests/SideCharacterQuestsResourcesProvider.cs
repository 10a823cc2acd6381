using Orvat.Framework.Assets;
using Orvat.HollinOfUsko.Characters.Data;

namespace Orvat.DeveVudodad.SideCharacterQuests.Impl;

/// <summary>Where everything about the stories lies. All of it is read when it is first needed.</summary>
public sealed class SideCharacterQuestsResourcesProvider : DataAsset
{
    [Authored] private AssetReference<SideCharacterQuestsConfig> _configAssetReference = new();
    [Authored] private AssetReference<SideCharacterQuestsLocalesConfig> _localesConfig = new();
    [Authored] private AssetReference<SideCharacterQuestsEmotionsProvider> _emotionsConfig = new();
    [Authored] private AssetReference<SideCharacterQuestsViewsProvider> _viewsProvider = new();
    [Authored] private AssetReference<SideCharactersQuestsStoryViewConfig> _storyViewsProvider = new();
    [Authored] private AssetReference<SideCharacterQuestsGiversPortraitsConfig> _questsGiversPortraitsConfig = new();
    [Authored] private AssetReference<SideCharacterQuestsScrollViewProvider> _scrollViewProvider = new();
    [Authored] private AssetReference<SideCharacterQuestsTutorConfig> _tutorConfig = new();
    [Authored] private DocumentReference<SideCharacterQuestsRewardsConfig> _rewardsConfig = new();
    [Authored] private DocumentReference<CharactersGiftsConfig> _charactersGiftsConfig = new();

    public IAssetReference<SideCharacterQuestsConfig> ConfigAssetReference => _configAssetReference;

    public IAssetReference<SideCharacterQuestsLocalesConfig> LocalesConfig => _localesConfig;

    public IAssetReference<SideCharacterQuestsEmotionsProvider> EmotionsConfig => _emotionsConfig;

    public IAssetReference<SideCharacterQuestsViewsProvider> ViewsProvider => _viewsProvider;

    public IAssetReference<SideCharactersQuestsStoryViewConfig> StoryViewsProvider => _storyViewsProvider;

    public IAssetReference<SideCharacterQuestsGiversPortraitsConfig> QuestsGiversPortraitsConfig => _questsGiversPortraitsConfig;

    public IAssetReference<SideCharacterQuestsScrollViewProvider> ScrollViewProvider => _scrollViewProvider;

    public IAssetReference<SideCharacterQuestsTutorConfig> TutorConfig => _tutorConfig;

    /// <summary>This and the next one are JSON documents.</summary>
    public DocumentReference<SideCharacterQuestsRewardsConfig> RewardsConfig => _rewardsConfig;

    public DocumentReference<CharactersGiftsConfig> CharactersGiftsConfig => _charactersGiftsConfig;
}

/// <summary>The windows of the stories.</summary>
public sealed class SideCharacterQuestsViewsProvider : DataAsset
{
    [Authored] private AssetReference<SceneObject> _characterWindowReference = new();
    [Authored] private AssetReference<SceneObject> _storyViewReference = new();
    [Authored] private AssetReference<SceneObject> _factStartViewReference = new();
    [Authored] private AssetReference<SceneObject> _collectGiftView = new();

    public IAssetReference<SceneObject> CharacterWindowReference => _characterWindowReference;

    public IAssetReference<SceneObject> StoryViewReference => _storyViewReference;

    /// <summary>Opens before the first level of a story.</summary>
    public IAssetReference<SceneObject> FactStartViewReference => _factStartViewReference;

    /// <summary>Shows what was in a present.</summary>
    public IAssetReference<SceneObject> CollectGiftView => _collectGiftView;
}

/// <summary>The pictures of the stories.</summary>
public sealed class SideCharactersQuestsStoryViewConfig : DataAsset
{
    [Authored] private Dictionary<CharacterId, List<SideCharacterQuestsStoryViewData>> _storyViewDataByCharacters = [];

    /// <summary>One for each stage.</summary>
    public IReadOnlyList<IAssetReference<SceneObject>>? GetStoryViewReferences(int characterId, string questId) => Find(characterId, questId)?.StoryViewReferences;

    /// <summary>What the opening card shows.</summary>
    public IAssetReference<SceneObject>? GetStartStoryReferences(int characterId, string questId) => Find(characterId, questId)?.FactStartImageReferences;

    private SideCharacterQuestsStoryViewData? Find(int characterId, string questId) =>
        _storyViewDataByCharacters.GetValueOrDefault((CharacterId)characterId)?.Find(view => view.QuestId == questId);
}

public sealed class SideCharacterQuestsStoryViewData
{
    [Authored] private string _questId = "";
    [Authored] private List<AssetReference<SceneObject>> _storyViewReferences = [];
    [Authored] private AssetReference<SceneObject> _factStartImageReferences = new();

    public string QuestId => _questId;

    public IReadOnlyList<IAssetReference<SceneObject>> StoryViewReferences => _storyViewReferences;

    public IAssetReference<SceneObject> FactStartImageReferences => _factStartImageReferences;
}

/// <summary>Who is in the window of friends besides those with stories, and how all of them look there.</summary>
public sealed class SideCharacterQuestsScrollViewProvider : DataAsset
{
    [Authored] private Dictionary<CharacterId, SideCharacterQuestsScrollViewData> _scrollViewDataByCharacter = [];
    [Authored] private List<CharacterId> _charactersWithOutFacts = [];
    [Authored] private int _fakeCharactersCount = 0;
    [Authored] private int _fakeFactsCount = 0;

    /// <summary>Shadows at the end of the row, of whom nobody knows yet when they come.</summary>
    public int FakeCharactersCount => _fakeCharactersCount;

    /// <summary>Stories still being written that those have who have no others.</summary>
    public int FakeFactsCount => _fakeFactsCount;

    public bool IsCharacterWithoutFacts(int characterId) => _charactersWithOutFacts.Contains((CharacterId)characterId);

    public SideCharacterQuestsScrollViewData? GetScrollViewDataByCharacter(int characterId)
    {
        if (_scrollViewDataByCharacter.TryGetValue((CharacterId)characterId, out var data))
            return data;
        Log.Error($"#{nameof(SideCharacterQuestsScrollViewProvider)}# Cannot get scroll view data by character {characterId}!");
        return null;
    }
}

/// <summary>Somebody as a face in the row and large, before they have come and afterwards.</summary>
public sealed class SideCharacterQuestsScrollViewData
{
    [Authored] private AssetReference<SceneObject> _smallActive = new();
    [Authored] private AssetReference<SceneObject> _largeActive = new();
    [Authored] private AssetReference<SceneObject> _smallInactive = new();
    [Authored] private AssetReference<SceneObject> _largeInactive = new();

    /// <param name="isHere">Otherwise only a shadow is to be seen.</param>
    public IAssetReference<SceneObject> GetSmall(bool isHere) => isHere ? _smallActive : _smallInactive;

    public IAssetReference<SceneObject> GetLarge(bool isHere) => isHere ? _largeActive : _largeInactive;
}
