using Engine.UI;
using Orvat.Framework;
using Orvat.Framework.Gui;
using Orvat.Framework.Gui.Impl;
using Orvat.HollinOfUsko.Gui;

namespace Orvat.DeveVudodad.UserAvatars.Impl;

/// <summary>The player's face among the panels. It opens their profile, and says when there is a new face to choose.</summary>
public sealed class UserProfileHudView : FrameworkBehaviour<UserProfileModule>
{
    [Inject] private UserProfileModule _profile = null!;
    [Authored] private Button _button = null!;
    [Authored] private Transform _avatarContainer = null!;
    [Authored] private NotificationsCounter _notificationsCounter = null!;

    private HudElement _element = null!;
    private SceneObject? _currentAvatar;

    protected override void OnWake()
    {
        base.OnWake();
        _element = SceneObject.RequireComponent<HudElement>();
        // The way here leads through another scene.
        _element.Enabled = _profile.IsEnabled;
        SceneObject.SetActive(_profile.IsEnabled);
        _button.Clicked += OpenProfile;
        _element.OnStateChanged += OnStateChanged;
        _profile.OnSelectNewAvatar += ShowAvatar;
        _profile.OnAvatarEarned += OnAvatarEarned;
        _notificationsCounter.Initialize();
        ShowAvatar(_profile.AvatarUrl);
    }

    protected override void OnDestroy()
    {
        _button.Clicked -= OpenProfile;
        _element.OnStateChanged -= OnStateChanged;
        _profile.OnSelectNewAvatar -= ShowAvatar;
        _profile.OnAvatarEarned -= OnAvatarEarned;
    }

    private void OnStateChanged(ViewState state)
    {
        if (state == ViewState.Showing)
            ShowNews();
    }

    private void OnAvatarEarned()
    {
        if (_element.Visible)
            ShowNews();
    }

    private void ShowNews() =>
        _notificationsCounter.UpdateView(_profile.IsAnyVisibleAvatarReadyForUnlock ? NotificationState.Important : NotificationState.Hide, _profile.ReadyAvatarsCount);

    private void OpenProfile() => _profile.ShowUserProfileWindow("map").Forget();

    private void ShowAvatar(string avatarId)
    {
        _currentAvatar?.Destroy();
        _currentAvatar = _profile.InstantiateAvatar(avatarId, _avatarContainer);
    }
}
