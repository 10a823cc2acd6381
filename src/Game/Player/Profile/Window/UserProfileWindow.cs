using Engine.UI;
using Orvat.Framework;

namespace Orvat.DeveVudodad.UserAvatars.Impl;

/// <summary>The player's name and face, and pages with all the others that they may have. Whoever has seen a page has seen what was new on it.</summary>
public sealed class UserProfileWindow : FrameworkBehaviour<UserProfileModule>
{
    [Inject] private UserProfileModule _profile = null!;
    [Authored] private Transform _avatarContainer = null!;
    [Authored] private List<AvatarsPageData> _pages = [];

    private AvatarsPage? _currentSelectedPage;
    private SceneObject? _currentSelectedAvatar;

    protected override void OnWake()
    {
        base.OnWake();
        _profile.OnSelectNewAvatar += ShowAvatar;
        foreach (var (button, page) in _pages)
        {
            button.Clicked += () => SelectPage(page);
            page.Initialize();
        }
        SelectPage(_pages[0].Page);
        ShowAvatar(_profile.AvatarUrl);
    }

    protected override void OnDestroy() => _profile.OnSelectNewAvatar -= ShowAvatar;

    private void SelectPage(AvatarsPage page)
    {
        _currentSelectedPage?.Leave();
        _currentSelectedPage = page;
        page.Show();
    }

    private void ShowAvatar(string avatarId)
    {
        _currentSelectedAvatar?.Destroy();
        _currentSelectedAvatar = _profile.InstantiateAvatar(avatarId, _avatarContainer, isBigAvatar: true);
    }
}

/// <summary>The button that opens a page.</summary>
public sealed record AvatarsPageData(Button TabButton, AvatarsPage Page);
