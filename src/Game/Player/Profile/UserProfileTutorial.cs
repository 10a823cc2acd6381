using Orvat.DeveVudodad.StoryPoints;
using Orvat.Framework;
using Orvat.HollinOfUsko.Gui.Impl;
using Orvat.HollinOfUsko.Saves;
using R3;

namespace Orvat.DeveVudodad.UserAvatars.Impl;

/// <summary>The player has a face from now on.</summary>
public sealed class ShowUserProfileTutorialStoryPointEvent : IStoryPointEvent
{
    private static readonly DataProvider Nothing = new();

    public StoryPointEventType StoryPointEventType => StoryPointEventType.SHOW_USER_PROFILE_TUTORIAL;

    public IDataProvider GetDataProvider() => Nothing;
}

/// <summary>Points once at the player's own face, and holds up nobody.</summary>
public sealed class ShowUserProfileStoryPointEventExecutor : FrameworkBehaviour<UserProfileModule>, IStoryPointEventExecutor
{
    [Inject] private ISaveStateProvider _saveStateProvider = null!;
    [Authored] private BubbleHint _hint = null!;

    public bool IsCompleted { get; private set; }

    public ReadOnlyReactiveProperty<bool>? IsCancelled => null;

    public void SetData(IDataProvider? dataProvider) => IsCompleted = false;

    public void StartEvent()
    {
        _hint.ShowBubbleHintManually();
        _saveStateProvider.UserProfileSave.IsTutorialShown = true;
        IsCompleted = true;
    }
}
