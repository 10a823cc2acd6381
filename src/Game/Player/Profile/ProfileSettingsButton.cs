using Engine.UI;
using Orvat.Framework;

namespace Orvat.DeveVudodad.UserAvatars.Impl;

/// <summary>The player's face among those of others, with their name beside it. A click leads to where both can be changed.</summary>
public sealed class ProfileSettingsButton : FrameworkBehaviour<UserProfileModule>
{
    [Inject] private UserProfileModule _profile = null!;

    [Authored] private Text _nameText = null!;

    private SceneObject? _avatar;

    protected override void OnWake()
    {
        base.OnWake();
        SceneObject.RequireComponent<Button>().Clicked += OpenProfile;
        _profile.OnRename += ShowName;
        _profile.OnSelectNewAvatar += ShowAvatar;
        ShowName(_profile.DisplayName);
        ShowAvatar(_profile.AvatarUrl);
    }

    protected override void OnDestroy()
    {
        _profile.OnRename -= ShowName;
        _profile.OnSelectNewAvatar -= ShowAvatar;
    }

    private void OpenProfile() => _profile.ShowUserProfileWindow("league").Forget();

    private void ShowName(string name) => _nameText.Value = name;

    private void ShowAvatar(string avatarId)
    {
        _avatar?.Destroy();
        _avatar = _profile.InstantiateAvatar(avatarId, Transform);
    }
}
