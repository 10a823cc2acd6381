/*
 * Decides when the side stories deserve a notification: while an unlocked character hasn't been
 * shown yet, or while a story is launched. What was shown is kept in the save, and launched
 * stories are asked from the launcher.
 */
using Orvat.Framework.Assets;
using Orvat.HollinOfUsko.Saves;

namespace Orvat.DeveVudodad.SideCharacterQuests.Impl;

/// <inheritdoc/>
public sealed class SideCharacterQuestsNotificationsModule(
    ISideCharactersQuestsOrderProvider orderProvider, ISideCharacterQuestsLauncher launcher, ISaveStateProvider saveStateProvider, IAssets assets,
    SideCharacterQuestsResourcesProvider resources) : ISideCharacterQuestsNotificationsModule, IInitializable
{
    public event Action<int>? OnCharacterShownInDialog;

    private ISideCharacterQuestsSave Save => saveStateProvider.SideCharacterQuestsSave;

    public void Initialize()
    {
        // Written straight to the save without raising OnCharacterShownInDialog. The config asset
        // must be available by now.
        foreach (var character in assets.GetAsset(resources.ConfigAssetReference)!.UncoveredCharacters)
            Save.MarkCharacterAsShownInDialog((int)character);
    }

    public bool IsNewCharacter(int characterId) => Save.IsCharacterUnlocked(characterId) && !Save.WasCharacterShownInDialog(characterId);

    public bool IsCharacterWithActiveSideQuest(int characterId) =>
        launcher.LaunchedSideCharacterQuestsById.Values.Any(quest => quest.CharacterId == characterId);

    /// <summary>
    /// Only characters in the quest order can count as new here.
    /// </summary>
    public bool NeedShowNotification() =>
        orderProvider.SideQuestsOrderByCharacters.Keys.Any(IsNewCharacter) || launcher.LaunchedSideCharacterQuestsById.Count > 0;

    public void MarkCharacterAsShownInDialog(int characterId)
    {
        // Saved first, so that a listener asking IsNewCharacter already gets false.
        Save.MarkCharacterAsShownInDialog(characterId);
        Guarded.Tell(OnCharacterShownInDialog, characterId);
    }
}
