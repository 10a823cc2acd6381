using Orvat.DeveVudodad.CutScenes.Impl;
using Orvat.DeveVudodad.StoryPoints;
using Orvat.Framework;
using Orvat.Framework.Assets;
using Orvat.Framework.Gui;
using R3;

namespace Orvat.DeveVudodad.Quests.Impl;

/// <summary>Shows the window of a completed chapter until it is closed.</summary>
public sealed class ChapterCompleteExecutor : FrameworkBehaviour<IQuests>, IStoryPointEventExecutor
{
    [Inject] private IViewStack _viewStack = null!;
    [Inject] private ICutScenesSavesPart _saves = null!;

    [Authored] private AssetReference<SceneObject> _chapterCompleteWindow = new();

    private IDataProvider? _dataProvider;

    public bool IsCompleted { get; private set; }

    public ReadOnlyReactiveProperty<bool>? IsCancelled => null;

    public void SetData(IDataProvider? dataProvider)
    {
        _dataProvider = dataProvider;
        IsCompleted = false;
    }

    public void StartEvent() => Show().Forget();

    private async Task Show()
    {
        try
        {
            await _viewStack.ShowModalView(new ViewData(_chapterCompleteWindow, LayersId.Main, _dataProvider));
            _saves.GoalToTell = null;
        }
        finally
        {
            IsCompleted = true;
        }
    }
}

/// <summary>Turns to the next chapter and announces it.</summary>
public sealed class NewChapterExecutor : FrameworkBehaviour<IQuests>, IStoryPointEventExecutor
{
    [Inject] private IViewStack _viewStack = null!;
    [Inject] private ChaptersController _chaptersController = null!;

    [Authored] private AssetReference<SceneObject> _newChapterWindow = new();

    /// <summary>Seconds, but for a chapter that opens long after the last one.</summary>
    [Authored] private float _showDelay = 0;

    private IDataProvider? _dataProvider;

    public bool IsCompleted { get; private set; }

    public ReadOnlyReactiveProperty<bool>? IsCancelled => null;

    public void SetData(IDataProvider? dataProvider)
    {
        _dataProvider = dataProvider;
        IsCompleted = false;
    }

    public void StartEvent() => Show().Forget();

    private async Task Show()
    {
        try
        {
            if (_dataProvider?.GetData<StoryPointEventType>() == StoryPointEventType.SHOW_NEW_CHAPTER_DIALOG)
                await Wait.Seconds(_showDelay, cancellation: DestroyToken);
            _chaptersController.StartNewChapter();
            await _viewStack.ShowModalView(new ViewData(_newChapterWindow, LayersId.Main, _dataProvider));
        }
        catch (OperationCanceledException)
        {
            // The scene is gone, and its other events with it.
        }
        finally
        {
            IsCompleted = true;
        }
    }
}
