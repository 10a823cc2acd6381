using Engine.UI;
using Orvat.Framework.Cheats;

namespace Orvat.DeveVudodad.SideCharacterQuests.Impl;

/// <summary>Lets testers win the picture on which it lies.</summary>
public sealed class SideCharacterQuestStoryCheatsView : CheatComponent<ISideCharacterQuestsLauncherCheats>
{
    [Inject] private ISideCharacterQuestsLauncherCheats _launcher = null!;
    [Inject(Optional = true)] private SideCharacterQuestsCheatsPart? _cheatsPart = null;

    [Authored] private Button _completeStageButton = null!;
    [Authored] private StoryItemView _storyItemView = null!;

    private ISideCharacterQuest? Quest => _launcher.LaunchedSideCharacterQuestsById.GetValueOrDefault(_storyItemView.SideQuestId);

    protected override void OnStart()
    {
        if (Quest is { } quest && quest.GetCurrentStageIndex() == _storyItemView.StoryIndex)
            _completeStageButton.Clicked += Complete;
        else
            SceneObject.SetActive(false, "it is not the picture that is played for");
    }

    private void Complete()
    {
        if (Quest is { } quest)
            _cheatsPart?.CompleteCurrentStage(quest);
    }
}
