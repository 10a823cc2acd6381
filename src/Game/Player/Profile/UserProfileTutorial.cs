using Orvat.DeveVudodad.CutScenes.Impl;
using Orvat.DeveVudodad.StoryPoints;
using Orvat.DeveVudodad.Tutorials;
using Orvat.Framework;
using Orvat.Framework.Graphs;
using Orvat.Framework.Gui;
using Orvat.Framework.Gui.Impl;
using Orvat.HollinOfUsko.Saves;

namespace Orvat.DeveVudodad.UserAvatars.Impl;

/// <summary>The player has a face from now on.</summary>
public sealed class ShowUserProfileTutorialStoryPointEvent : IStoryPointEvent
{
    public StoryPointEventType StoryPointEventType => StoryPointEventType.SHOW_USER_PROFILE_TUTORIAL;

    public IDataProvider? GetDataProvider() => null;
}

/// <summary>Explains it at a calm visit.</summary>
public sealed class ShowUserProfileStoryPointEventExecutor : WindowStoryPointEventExecutor<UserProfileModule>
{
    [Inject] private UserProfileModule _userProfile = null!;
    [Inject] private ITutorial _tutorial = null!;
    [Inject] private CutScenesResourcesProvider _cutScenesResources = null!;
    [Inject] private IViewStack _viewStack = null!;
    [Inject(Optional = true)] private HudController? _hudController = null;

    private bool IsCalm => _tutorial.HasRoomForLesson && !_cutScenesResources.IsTutorialBlocked && _viewStack.CurrentGuiItem.CurrentValue is null;

    /// <summary>The lesson points at a button, which must be back in its place.</summary>
    protected override async Task Show(IDataProvider? data)
    {
        await Wait.While(() => _hudController is { Hud.IsHudUpdating: true }, DestroyToken);
        if (IsCalm)
            await _userProfile.ShowTutorialCutscene();
    }
}

/// <summary>From here on the player knows, whatever becomes of the rest of the lesson.</summary>
public sealed class MarkUserProfileTutorialAsShown : FrameworkActionTask<UserProfileModule>
{
    [Inject] private ISaveStateProvider _saveStateProvider = null!;

    protected override void OnExecute()
    {
        _saveStateProvider.UserProfileSave.IsTutorialShown = true;
        EndAction();
    }
}
