using Orvat.DeveVudodad.StoryPoints;
using Orvat.Framework;

namespace Orvat.DeveVudodad.SideCharacterQuests.Impl;

/// <summary>Opens the story of which the player has just won the next picture.</summary>
public sealed class UpdateSideQuestStoryPointEventExecutor : WindowStoryPointEventExecutor<ISideCharacterQuestsViewsModule>
{
    [Inject] private ISideCharacterQuestsViewsModule _viewsModule = null!;

    protected override Task Show(IDataProvider? data) =>
        data?.GetData<ISideCharacterQuest>() is { } quest ? _viewsModule.ShowStoryWindow(quest.CharacterId, quest.Id, "auto", DestroyToken) : Task.CompletedTask;
}
