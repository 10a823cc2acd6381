using Orvat.Framework;

namespace Orvat.DeveVudodad.SideCharacterQuests.Impl;

/// <summary>Marks who is new to the player, and who has a story to go on with.</summary>
public sealed class SideCharacterQuestCardNotifier : FrameworkBehaviour<ISideCharacterQuestsNotificationsModule>
{
    [Inject] private ISideCharacterQuestsNotificationsModule _notificationsModule = null!;
    [Inject] private ISideCharacterQuestsLauncher _launcher = null!;

    [Authored] private SceneObject _questsNotification = null!;
    [Authored] private SceneObject _newNotification = null!;

    private int _characterId;

    public void Initialize(int characterId)
    {
        _characterId = characterId;
        ShowQuests();
        _newNotification.SetActive(_notificationsModule.IsNewCharacter(characterId));
    }

    protected override void OnWake()
    {
        base.OnWake();
        _notificationsModule.OnCharacterShownInDialog += OnCharacterShownInDialog;
        _launcher.OnSideCharacterQuestCompleted += OnStoryEnded;
    }

    protected override void OnDestroy()
    {
        _notificationsModule?.OnCharacterShownInDialog -= OnCharacterShownInDialog;
        _launcher?.OnSideCharacterQuestCompleted -= OnStoryEnded;
    }

    private void ShowQuests() => _questsNotification.SetActive(_notificationsModule.IsCharacterWithActiveSideQuest(_characterId));

    /// <summary>Its last picture may be seen in front of the window.</summary>
    private void OnStoryEnded(string questId) => ShowQuests();

    private void OnCharacterShownInDialog(int characterId)
    {
        if (characterId == _characterId)
            _newNotification.SetActive(false);
    }
}
