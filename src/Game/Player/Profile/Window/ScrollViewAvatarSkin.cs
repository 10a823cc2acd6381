using Engine.UI;
using Orvat.DeveVudodad.Sound;
using Orvat.Framework;
using Orvat.HollinOfUsko.Gui.Impl;
using Orvat.HollinOfUsko.Saves;

namespace Orvat.DeveVudodad.UserAvatars.Impl;

/// <summary>One avatar of a page. A tap chooses it, or tells how to earn it.</summary>
public sealed class ScrollViewAvatarSkin : FrameworkBehaviour<UserProfileModule>, IDataConsumer<AvatarData>
{
    [Inject] private UserProfileModule _profile = null!;
    [Inject] private ISaveStateProvider _saveStateProvider = null!;
    [Inject] private ISound _sound = null!;
    [Inject] private AvatarHintText _hintText = null!;

    [Authored] private Transform _container = null!;
    [Authored] private SceneObject _selectedContainer = null!;
    [Authored] private SceneObject _newContainer = null!;
    [Authored] private SceneObject _lockContainer = null!;

    /// <summary>Hides whom a chapter ends with: the story asks for it until then.</summary>
    [Authored] private SceneObject _secretContainer = null!;
    [Authored] private Button _button = null!;

    /// <summary>Has no button of its own: only locked avatars need it.</summary>
    [Authored] private BubbleHint _hint = null!;
    [Authored] private ISoundData? _unlockSound = null;
    [Authored] private ISoundData? _lockSound = null;

    public string AvatarId { get; private set; } = "";

    private IUserProfileSavePart Save => _saveStateProvider.UserProfileSave;

    public static bool IsLocked(IUserProfileSavePart save, string avatarId) => !save.IsAvatarUnlocked(avatarId) && !save.IsAvatarReadyForUnlock(avatarId);

    public void SetData(AvatarData data)
    {
        AvatarId = data.AvatarId;
        _profile.InstantiateAvatar(data.AvatarId, _container);
        _secretContainer.SetActive(data.Condition.Type is AvatarUnlockConditionType.QuestComplete or AvatarUnlockConditionType.OpenInFuture);
        _hint.HintText = _hintText.Get(data.Condition);
        ChangeState();
    }

    public void ChangeState()
    {
        var isSelected = AvatarId == _profile.AvatarUrl;
        _selectedContainer.SetActive(isSelected);
        _newContainer.SetActive(!isSelected && Save.IsAvatarReadyForUnlock(AvatarId));
        _lockContainer.SetActive(!isSelected && IsLocked(Save, AvatarId));
    }

    protected override void OnWake()
    {
        base.OnWake();
        _button.Clicked += OnClick;
        _profile.OnSelectNewAvatar += OnSelectNewAvatar;
    }

    protected override void OnDestroy()
    {
        _button.Clicked -= OnClick;
        _profile.OnSelectNewAvatar -= OnSelectNewAvatar;
    }

    private void OnClick()
    {
        var isLocked = IsLocked(Save, AvatarId);
        _sound.PlaySound(isLocked ? _lockSound : _unlockSound);
        if (isLocked)
            _hint.ShowBubbleHintManually();
        else
            _profile.SelectAvatar(AvatarId);
    }

    /// <summary>The others keep the mark that they are new.</summary>
    private void OnSelectNewAvatar(string avatarId)
    {
        _selectedContainer.SetActive(avatarId == AvatarId);
        if (avatarId == AvatarId)
            _newContainer.SetActive(false);
    }
}
