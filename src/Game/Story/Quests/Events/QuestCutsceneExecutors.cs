using Orvat.DeveVudodad.CutScenes;
using Orvat.DeveVudodad.SkipButton.Impl;
using Orvat.DeveVudodad.StoryPoints;
using Orvat.Framework;
using Orvat.Framework.Assets;
using Orvat.Framework.Gui;
using Orvat.HollinOfUsko.Gui;
using R3;

namespace Orvat.DeveVudodad.Quests.Impl;

/// <summary>Plays the cut scene of its event to the end.</summary>
public class QuestCutsceneStoryPointEventExecutor : FrameworkBehaviour<ICutScenes>, IStoryPointEventExecutor
{
    [Inject] private ICutScenes _cutScenes = null!;
    [Inject] private SkipCutsceneModule _skipCutsceneModule = null!;

    /// <summary>Not for lessons, which end with what they teach, nor where the league begins.</summary>
    [Authored] private bool _canBeSkipped = true;

    private ICutsceneData? _cutsceneData;

    public bool IsCompleted { get; protected set; }

    public ReadOnlyReactiveProperty<bool>? IsCancelled => null;

    public virtual void SetData(IDataProvider? dataProvider)
    {
        _cutsceneData = dataProvider?.GetData<ICutsceneData>();
        IsCompleted = false;
    }

    public void StartEvent()
    {
        // It may be over before its start returns.
        if (_canBeSkipped && _cutsceneData is { IsEmpty: false })
            _skipCutsceneModule.ShowSkipButton();
        _skipCutsceneModule.IsTournamentCutscenePlaying = !_canBeSkipped;
        _cutScenes.StartCutscene(_cutsceneData, () =>
        {
            _skipCutsceneModule.IsTournamentCutscenePlaying = false;
            _skipCutsceneModule.HideSkipButton(true);
            OnCutsceneOver();
        });
    }

    protected virtual void OnCutsceneOver() => IsCompleted = true;
}

/// <summary>Plays how a quest ends, and shows what came of it. Where its chapter ends as well, that has a window of its own.</summary>
public sealed class QuestCompleteStoryPointEventExecutor : QuestCutsceneStoryPointEventExecutor
{
    [Inject] private IViewStack _viewStack = null!;
    [Inject] private IStoryPointEvents _storyPointEvents = null!;
    [Inject] private SkipCutsceneModule _skipCutsceneModule = null!;

    [Authored] private AssetReference<SceneObject> _questCompleteWindow = new();

    private IDataProvider? _dataProvider;

    public override void SetData(IDataProvider? dataProvider)
    {
        base.SetData(dataProvider);
        _dataProvider = dataProvider;
    }

    protected override void OnCutsceneOver()
    {
        if (_dataProvider?.GetData<bool>() == true || _storyPointEvents.IsEventTypeInQueue(StoryPointEventType.SHOW_CHAPTER_COMPLETE_DIALOG))
            IsCompleted = true;
        else
            ShowQuestCompleteView().Forget();
    }

    private async Task ShowQuestCompleteView()
    {
        // The cut scene may have ended with its place, and no window with it.
        await Wait.NextUpdate(DestroyToken);
        // It says all that the note would.
        _storyPointEvents.ExcludeEventsOfType<QuestBubbleGoalCompleteStoryPointEvent>();
        // What was wished for is looked at in peace, whatever follows.
        _skipCutsceneModule.HideSkipButton(false);
        try
        {
            await _viewStack.ShowModalView(new ViewData(_questCompleteWindow, LayersId.Main, _dataProvider));
        }
        finally
        {
            IsCompleted = true;
        }
    }
}

/// <summary>Plays how a quest begins. One that is shown at each visit lets the next events begin meanwhile, but for those that change the HUD.</summary>
public sealed class ShowCutsceneStoryPointEventExecutor : FrameworkBehaviour<ICutScenes>, IStoryPointEventExecutor
{
    [Inject] private ICutScenes _cutScenes = null!;
    [Inject] private SkipCutsceneModule _skipCutsceneModule = null!;
    [Inject] private UpdateHudStoryPointEventLocker _updateHudStoryPointEventLocker = null!;

    private ICutsceneData? _cutsceneData;
    private bool _isRepeatable;

    public bool IsCompleted { get; private set; }

    public ReadOnlyReactiveProperty<bool>? IsCancelled => null;

    public void SetData(IDataProvider? dataProvider)
    {
        _cutsceneData = dataProvider?.GetData<ICutsceneData>();
        _isRepeatable = dataProvider?.GetData<bool>() == true;
        IsCompleted = false;
    }

    public void StartEvent()
    {
        _updateHudStoryPointEventLocker.IsUpdateHudStoryPointEventLocked = _isRepeatable;
        if (_cutsceneData is { IsEmpty: false })
            _skipCutsceneModule.ShowSkipButton();
        // It may end with its scene: the lock must go all the same.
        _cutScenes.StartCutscene(_cutsceneData, () =>
        {
            _skipCutsceneModule.HideSkipButton(!_isRepeatable);
            _updateHudStoryPointEventLocker.IsUpdateHudStoryPointEventLocked = false;
            IsCompleted = true;
        });
        IsCompleted |= _isRepeatable;
    }
}
