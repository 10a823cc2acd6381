/*
 * Builds the cheat entries for the side stories and skips levels for testers. The entries follow
 * the save and the launched quests: a locked character can only be activated, an unlocked one
 * offers its stories. Launching and unlocking go through the launcher module, while finishing a
 * stage works on the quest itself, once the open windows have closed.
 */
using Orvat.DeveVudodad.StoryPoints;
using Orvat.Framework.Cheats;
using Orvat.Framework.Gui;
using Orvat.Framework.Scenes;
using Orvat.HollinOfUsko.Characters.Data;
using Orvat.HollinOfUsko.Saves;

namespace Orvat.DeveVudodad.SideCharacterQuests.Impl;

/// <summary>Leads testers through the stories of the islanders without the main story and without levels.</summary>
public sealed class SideCharacterQuestsCheatsPart(
    ISideCharactersQuestsOrderProvider orderProvider, ISaveStateProvider saveStateProvider, IStoryPointEvents storyPointEvents, IViewStack viewStack,
    ISceneReloader sceneReloader) : BaseCheatsPartGeneric<ISideCharacterQuestsLauncherCheats>, ISideCharacterQuestLevelStartAutocompleteCheat
{
    private const string Category = "SideCharacterQuests";

    public bool IsEnabled { get; private set; }

    private ISideCharacterQuestsSave Save => saveStateProvider.SideCharacterQuestsSave;

    [Cheat]
    public CheatItem Autocomplete() => Toggle(Category, "Enable Autocomplete", () => IsEnabled, isOn => IsEnabled = isOn);

    [CheatsGroup(Category, UpdateType = DataUpdateType.OnRequest)]
    public IEnumerable<CheatItem> Stories() => orderProvider.SideQuestsOrderByCharacters.SelectMany(character => Save.IsCharacterUnlocked(character.Key)
        ? character.Value.SelectMany(quest => GetEntries(character.Key, quest.SideCharacterQuestId))
        : [Entry($"{(CharacterId)character.Key}", "Activate", () => Module.UnlockCharacter(character.Key))]);

    public void CompleteCurrentStage(ISideCharacterQuest quest) => CompleteCurrentStageAsync(quest).Forget();

    public async Task TryAutocompleteAfterLevelStartConfirmAsync(ISideCharacterQuest sideCharacterQuest)
    {
        // The scene is reloaded only after the windows are gone, and the stage is counted inside
        // the reload, so the count is already raised when the callback ends.
        await viewStack.WaitForStackRelease();
        await sceneReloader.ReloadScene(() =>
        {
            sideCharacterQuest.CompleteCurrentStage();
            // No level begins whose end would do it.
            sideCharacterQuest.Stop();
            return Task.CompletedTask;
        });
    }

    /// <summary>
    /// A completed story has no entry. A launched one can be completed, and as long as levels are
    /// missing its current stage can be completed too.
    /// </summary>
    private IEnumerable<CheatItem> GetEntries(int characterId, string questId)
    {
        var path = $"{(CharacterId)characterId}/Side quests/{questId}";
        if (Save.IsSideCharacterQuestCompleted(questId))
            yield break;
        if (Module.LaunchedSideCharacterQuestsById.TryGetValue(questId, out var quest))
        {
            // Complete doesn't look at the won levels, so this ends a story at any point.
            yield return Entry(path, "Complete", quest.Complete);
            if (!quest.IsReadyForComplete())
                yield return new CheatItem(path, "Complete current story", CheatViewType.Default, () => CompleteCurrentStage(quest)) { TextAlignment = TextAlignment.Left };
        }
        else if (Module.LaunchedSideCharacterQuestsById.Values.All(other => other.CharacterId != characterId))
        {
            // LaunchSideCharacterQuest doesn't check whether the character is busy. The condition
            // above keeps it to one story at a time.
            yield return Entry(path, "Start", () => Module.LaunchSideCharacterQuest(characterId, questId));
        }
    }

    /// <summary>Afterwards there are other entries.</summary>
    private CheatItem Entry(string path, string name, Action press) => new(path, name, CheatViewType.Default, () =>
    {
        press();
        ModuleCheats.RebuildCheatsPanelView();
    })
    {
        TextAlignment = TextAlignment.Left,
    };

    private async Task CompleteCurrentStageAsync(ISideCharacterQuest quest)
    {
        // CompleteCurrentStage only adds the story point event that opens the next picture; the
        // forced run at the end plays it. The windows are cleared and awaited first, so that the
        // event doesn't run while they are still closing.
        viewStack.Clear();
        await viewStack.WaitForStackRelease();
        quest.CompleteCurrentStage();
        storyPointEvents.RunStoryPointEventsForcefully(false);
    }
}
