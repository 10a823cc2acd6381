using Orvat.DeveVudodad.CutScenes.Impl;
using Orvat.DeveVudodad.StoryPoints;
using Orvat.Framework;
using Orvat.Framework.Assets;
using Orvat.Framework.Gui;

namespace Orvat.DeveVudodad.Quests.Impl;

/// <summary>Shows the window of a completed chapter until it is closed.</summary>
public sealed class ChapterCompleteExecutor : WindowStoryPointEventExecutor<IQuests>
{
    [Inject] private IViewStack _viewStack = null!;
    [Inject] private ICutScenesSavesPart _saves = null!;

    [Authored] private AssetReference<SceneObject> _chapterCompleteWindow = new();

    protected override async Task Show(IDataProvider? data)
    {
        await _viewStack.ShowModalView(new ViewData(_chapterCompleteWindow, LayersId.Main, data));
        _saves.GoalToTell = null;
    }
}

/// <summary>Turns to the next chapter and announces it.</summary>
public sealed class NewChapterExecutor : WindowStoryPointEventExecutor<IQuests>
{
    [Inject] private IViewStack _viewStack = null!;
    [Inject] private ChaptersController _chaptersController = null!;

    [Authored] private AssetReference<SceneObject> _newChapterWindow = new();

    /// <summary>Seconds, but for a chapter that opens long after the last one.</summary>
    [Authored] private float _showDelay = 0;

    protected override async Task Show(IDataProvider? data)
    {
        if (data?.GetData<StoryPointEventType>() == StoryPointEventType.SHOW_NEW_CHAPTER_DIALOG)
            await Wait.Seconds(_showDelay, cancellation: DestroyToken);
        _chaptersController.StartNewChapter();
        await _viewStack.ShowModalView(new ViewData(_newChapterWindow, LayersId.Main, data));
    }
}
