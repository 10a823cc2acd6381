using Orvat.DeveVudodad.StoryPoints;
using Orvat.Framework;
using R3;

namespace Orvat.DeveVudodad.SideCharacterQuests.Impl;

/// <summary>Opens the story of which the player has just won the next picture.</summary>
public sealed class UpdateSideQuestStoryPointEventExecutor : FrameworkBehaviour<ISideCharacterQuestsViewsModule>, IStoryPointEventExecutor
{
    [Inject] private ISideCharacterQuestsViewsModule _viewsModule = null!;

    private ISideCharacterQuest? _sideCharacterQuest;

    public bool IsCompleted { get; private set; }

    public ReadOnlyReactiveProperty<bool>? IsCancelled => null;

    public void SetData(IDataProvider? dataProvider)
    {
        _sideCharacterQuest = dataProvider?.GetData<ISideCharacterQuest>();
        IsCompleted = false;
    }

    public void StartEvent() => ShowStory().Forget();

    private async Task ShowStory()
    {
        try
        {
            if (_sideCharacterQuest is { } quest)
                await _viewsModule.ShowStoryWindow(quest.CharacterId, quest.Id, "auto", DestroyToken);
        }
        finally
        {
            // What waits behind it must have its turn.
            IsCompleted = true;
        }
    }
}
