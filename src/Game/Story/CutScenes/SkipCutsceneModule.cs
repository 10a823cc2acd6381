using Orvat.DeveVudodad.Characters.Impl;
using Orvat.DeveVudodad.CutScenes;
using Orvat.DeveVudodad.Quests;
using Orvat.DeveVudodad.Sound;
using Orvat.DeveVudodad.StoryPoints;
using Orvat.DeveVudodad.StoryPoints.Impl;
using Orvat.Framework;
using Orvat.Framework.Assets;
using Orvat.Framework.Gui;
using Orvat.Framework.Scenes;
using Orvat.Framework.TimeScale;
using Orvat.HollinOfUsko.FeatureToggle;

namespace Orvat.DeveVudodad.SkipButton.Impl;

/// <summary>
/// Offers a button to players who have seen enough. It leads to the end of a dialog, and hurries whatever else is told.
/// </summary>
public sealed class SkipCutsceneModule(
    IGui gui, IAssets assets, ISound sound, IScenes scenes, ICutScenes cutScenes, ITimeScaleController timeScale, IFeatureToggle featureToggle,
    CharactersModule charactersModule, StoryPointEventsModule storyPointEvents, SkipCutsceneResourcesProvider resources,
    [Inject(Optional = true)] IQuests? quests) : ISkipCutscene, IModule, IInitializable, IDisposable
{
    private bool _isFeatureEnabled;
    private IView? _button;

    public event Action? OnNeedHideSkipButton;

    public event Action? OnTimeScaleBecomeDefault;

    public event Action? OnTimeScaleBecomeIncrease;

    public bool IsTimeScaleDefault { get; private set; } = true;

    /// <summary>Nobody hurries through the opening of a tournament.</summary>
    public bool IsTournamentCutscenePlaying { get; set; }

    public void Initialize()
    {
        _isFeatureEnabled = featureToggle.GetSkipButtonVariant() != resources.DisabledFeatureToggleValue;
        scenes.OnSceneUnload += OnSceneUnload;
        cutScenes.OnCutSceneComplete += OnCutSceneComplete;
    }

    public void Dispose()
    {
        scenes.OnSceneUnload -= OnSceneUnload;
        cutScenes.OnCutSceneComplete -= OnCutSceneComplete;
    }

    public void ShowSkipButton()
    {
        if (!_isFeatureEnabled || _button is not null || !IsTimeScaleDefault || IsTournamentCutscenePlaying || quests?.IsQuestCompleted(resources.TriggerQuestId) != true)
            return;
        _button = CreateSkipButton();
    }

    /// <param name="needCheckHideCondition">Whether the button and the speed stay when more of the story follows at once.</param>
    public void HideSkipButton(bool needCheckHideCondition)
    {
        if (needCheckHideCondition && IsMoreToCome())
            return;
        OnNeedHideSkipButton?.Invoke();
        _button = null;
        if (!IsTimeScaleDefault)
            SetTimeScaleDefault();
    }

    /// <summary>What a press on the button does.</summary>
    public void SkipCutscenePart()
    {
        // While the button is on its way out, nothing is told any more that could be hurried.
        if (_button is null)
            return;
        if (!charactersModule.TrySkipDialog())
            SetTimeScaleIncrease();
    }

    public void SetTimeScaleIncrease()
    {
        OnTimeScaleBecomeIncrease?.Invoke();
        sound.IsSoundPlaingBlocked = true;
        IsTimeScaleDefault = false;
        timeScale.CurrentTimeScale = resources.TimeScaleIncrease;
    }

    public void SetTimeScaleDefault()
    {
        OnTimeScaleBecomeDefault?.Invoke();
        sound.IsSoundPlaingBlocked = false;
        IsTimeScaleDefault = true;
        timeScale.SetDefaultTimeScale();
    }

    /// <summary>Who has skipped a dialog has seen enough of its scene as well.</summary>
    public void SetTimeScaleOnCharacterDialogComplete(bool wasDialogSkipped)
    {
        if (wasDialogSkipped)
            SetTimeScaleIncrease();
    }

    private IView CreateSkipButton() => gui.ShowView(assets.GetAsset(resources.SkipButtonUI)!, (int)LayersId.Tutorial);

    /// <summary>The end of a chapter is worth a look, whatever comes behind it.</summary>
    private bool IsMoreToCome() =>
        storyPointEvents.IsEventTypeInQueue(StoryPointEventType.QUEST_COMPLETE_CUTSCENE_SHOW)
        || storyPointEvents.IsEventTypeInQueue(StoryPointEventType.QUEST_GOAL_COMPLETE_CUTSCENE_SHOW)
        || storyPointEvents.IsEventTypeInQueue(StoryPointEventType.LAST_GOAL_COMPLETE_CUTSCENE_SHOW)
        || (!storyPointEvents.IsEventTypeInQueue(StoryPointEventType.SHOW_CHAPTER_COMPLETE_DIALOG)
            && storyPointEvents.IsEventTypeInQueue(StoryPointEventType.QUEST_START_CUTSCENE_SHOW));

    /// <summary>What goes on in the next scene can be skipped there.</summary>
    private void OnSceneUnload()
    {
        HideSkipButton(true);
        if (_button is not null)
            _button = CreateSkipButton();
    }

    private void OnCutSceneComplete(ICutsceneData cutscene) => HideSkipButton(true);
}

public sealed class SkipCutsceneResourcesProvider : DataAsset
{
    [Authored] private AssetReference<SceneObject> _skipButtonUI = new();

    public IAssetReference<SceneObject> SkipButtonUI => _skipButtonUI;

    /// <summary>How fast the game runs for who hurries.</summary>
    public float TimeScaleIncrease { get; init; } = 3;

    /// <summary>Who has not completed this quest does not know yet what there is to be missed.</summary>
    public int TriggerQuestId { get; init; }

    /// <summary>The variant of the feature without the button.</summary>
    public string DisabledFeatureToggleValue { get; init; } = "0";
}
