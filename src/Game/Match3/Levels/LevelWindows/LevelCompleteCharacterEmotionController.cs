using Engine.Animation;
using Orvat.DeveVudodad.Characters;
using Orvat.DeveVudodad.Characters.Impl;
using Orvat.DeveVudodad.LevelSelectors;
using Orvat.Framework;
using Orvat.Framework.Assets;

namespace Orvat.HollinOfUsko.LevelWindows.Impl;

/// <summary>Shows how those who live on the island are pleased about a won level, and how much more about a wish that it has granted.</summary>
public sealed class LevelCompleteCharacterEmotionController : FrameworkBehaviour<ICharacters>
{
    [Inject] private ICharactersControlMechanism _inhabitants = null!;
    [Inject] private CharactersResourcesProvider _resources = null!;
    [Inject] private ILevelSelectors _levelSelectorModule = null!;
    [Inject] private IAssets _assets = null!;

    /// <summary>One figure each, the first for whose wish the level was, the others for who came to the island first.</summary>
    [Authored] private SkeletonGraphic[] _characters = [];
    [Authored] private string _initialEmotion = "";
    [Authored] private string _defaultEmotion = "";
    [Authored] private string _mainEmotion = "";
    [Authored] private float _emotionUpdateDelay = 0.5f;

    protected override void OnWake()
    {
        base.OnWake();
        if (Container is null)
            return;
        var wishes = _levelSelectorModule.CurrentStartedLevelGoal?.QuestGiverEmotionData?.CharacterId;
        var figures = _inhabitants.ActiveCharacters.OrderByDescending(id => (int)id == wishes)
            .Select(_resources.GetCharacterTemplate).OfType<TemplateReference>()
            .Select(reference => _assets.GetAsset(reference)?.GetComponentInChildren<SkeletonRenderer>(includeInactive: true))
            .Where(figure => figure?.Data?.Find(_mainEmotion) is not null).Take(_characters.Length).ToList();
        foreach (var (i, character) in _characters.Index())
        {
            character.SceneObject.SetActive(i < figures.Count);
            if (i < figures.Count)
                (character.Data, character.StartAnimation) = (figures[i]!.Data, _initialEmotion);
        }
    }

    protected override void OnStart()
    {
        var emotion = _levelSelectorModule.CurrentStartedLevelGoal is { IsCompleted: true } ? _mainEmotion : _defaultEmotion;
        foreach (var (i, character) in _characters.Where(character => character.SceneObject.IsActive).Index())
            GameTimer.After(_emotionUpdateDelay * (1 + i * 0.3f), () => character.Skeleton.Play(emotion, isLooped: true, mixDuration: 0.2f), owner: character);
    }
}
