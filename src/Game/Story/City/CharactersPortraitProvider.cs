using System.Diagnostics.CodeAnalysis;
using Orvat.DeveVudodad.Characters;
using Orvat.DeveVudodad.Quests;
using Orvat.DeveVudodad.Quests.Characters;
using Orvat.DeveVudodad.Quests.Impl;
using Orvat.Framework.Assets;
using Orvat.HollinOfUsko.Characters.Data;

namespace Orvat.DeveVudodad.City.Impl;

/// <summary>Knows with which face somebody asks for each open goal, and with which they are glad of a won level.</summary>
public sealed class CharactersPortraitProvider(QuestsModule questsModule, ICharacters characters, ICitySceneController city, IAssets assets) : IInitializable, IDisposable
{
    private readonly Dictionary<IGoal, IEmotionData> _charactersPortraits = [];
    private readonly Dictionary<IGoal, IEmotionData> _levelCompleteCharactersPortraits = [];

    public void Initialize()
    {
        questsModule.OnQuestCompleted += OnQuestCompleted;
        city.OnLoadCitySceneComplete += UpdatePortraits;
    }

    public void Dispose()
    {
        questsModule.OnQuestCompleted -= OnQuestCompleted;
        city.OnLoadCitySceneComplete -= UpdatePortraits;
    }

    public bool TryGetCharacterPortraitByGoal(IGoal goal, bool isLevelComplete, [NotNullWhen(true)] out SceneObject? portrait)
    {
        var portraits = isLevelComplete ? _levelCompleteCharactersPortraits : _charactersPortraits;
        portrait = portraits.GetValueOrDefault(goal) is { } emotion && characters.GetCharacterPortraitAssetReference((CharacterId)emotion.CharacterId, emotion.Emotion) is { } reference
            ? assets.GetAsset(reference)
            : null;
        return portrait is not null;
    }

    private void OnQuestCompleted(IQuest quest) => UpdatePortraits();

    private void UpdatePortraits()
    {
        _charactersPortraits.Clear();
        _levelCompleteCharactersPortraits.Clear();
        foreach (var goal in questsModule.GetAllAvailableGoals())
        {
            if (goal.QuestGiverEmotionData is not { } asking)
                continue;
            _charactersPortraits[goal] = asking;
            if (goal.LevelCompletePanelCharacterEmotionData is { } glad)
                _levelCompleteCharactersPortraits[goal] = glad;
        }
    }
}
