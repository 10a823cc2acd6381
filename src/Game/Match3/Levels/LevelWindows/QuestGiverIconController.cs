using Orvat.DeveVudodad.Characters;
using Orvat.DeveVudodad.Characters.Impl;
using Orvat.DeveVudodad.City.Impl;
using Orvat.DeveVudodad.Quests;
using Orvat.DeveVudodad.Quests.Characters;
using Orvat.DeveVudodad.SideCharacterQuests;
using Orvat.Framework;
using Orvat.HollinOfUsko.Characters.Data;

namespace Orvat.HollinOfUsko.LevelWindows.Impl;

/// <summary>Shows who asks for the goal of a level. Without a goal its place goes.</summary>
public sealed class QuestGiverIconController : FrameworkBehaviour<ICharacters>
{
    /// <summary>Levels alone have nobody who asks.</summary>
    [Inject(Optional = true)] private ICharacters _characters = null!;
    [Inject(Optional = true)] private CharactersPortraitProvider _portraits = null!;
    [Inject] private IInstantiator _instantiator = null!;

    [Authored] private SceneObject _container = null!;

    /// <summary>How they look, one face after the other, instead of as they looked when they asked. A goal may have a face of its own for a won level.</summary>
    [Authored] private List<string> _moods = [];
    [Authored] private float _secondsOfMood = 2;
    [Authored] private CharacterPortraitWindowState _windowState = CharacterPortraitWindowState.LevelStartWindow;

    private SceneObject? _portrait;

    public async Task SetupCharacterIconByEmotionData(ISideCharacterQuest quest)
    {
        RemovePortrait();
        SceneObject.SetActive(true);
        foreach (var (character, emotion) in quest.GetCharacterWithEmotion())
            ShowPortrait(await _characters.GetCharacterPortrait((CharacterId)character, emotion), $"{(CharacterId)character} {emotion}");
    }

    public async Task SetupCharacterIconByEmotionData(IGoal? goal, bool isLevelComplete)
    {
        RemovePortrait();
        SceneObject.SetActive(goal?.QuestGiverEmotionData is not null);
        if (goal?.QuestGiverEmotionData is not { } asking)
            return;
        if (_moods.Count > 0 && !(isLevelComplete && goal.LevelCompletePanelCharacterEmotionData is not null))
        {
            await ShowMoods(asking);
            return;
        }
        var emotion = isLevelComplete ? goal.LevelCompletePanelCharacterEmotionData ?? asking : asking;
        if (!_portraits.TryGetCharacterPortraitByGoal(goal, isLevelComplete, out var template))
            template = await _characters.GetCharacterPortrait((CharacterId)emotion.CharacterId, emotion.Emotion);
        ShowPortrait(template, $"{emotion.CharacterName} {emotion.Emotion}");
    }

    private void RemovePortrait()
    {
        _portrait.OrNone()?.Destroy();
        _portrait = null;
    }

    private void ShowPortrait(SceneObject? template, string who)
    {
        if (template is null)
            Log.Error($"Can't find sprite for character {who}");
        else if (this.Exists())
            Create(template);
    }

    private void Create(SceneObject template)
    {
        _portrait = _instantiator.Create(template, _container);
        _portrait.GetComponent<CharacterPortraitImageOffset>()?.MoveFor(_windowState);
    }

    /// <summary>Who has several looks, such as a goat that was dyed, keeps the present one.</summary>
    private async Task ShowMoods(IEmotionData asking)
    {
        var look = asking.Emotion[..(asking.Emotion.LastIndexOf('-') + 1)];
        foreach (var mood in _moods)
        {
            if (await _characters.GetCharacterPortrait((CharacterId)asking.CharacterId, look + mood) is not { } template)
                continue;
            if (!this.Exists())
                return;
            _portrait.OrNone()?.Destroy();
            Create(template);
            await Wait.Seconds(_secondsOfMood, cancellation: DestroyToken);
        }
    }
}
