using System.Globalization;
using Engine.UI;
using Orvat.DeveVudodad.UserAvatars.Impl;
using Orvat.Framework;

namespace Orvat.DeveVudodad.Tournaments.Impl;

/// <summary>One look of a row. The player's own follows their profile, and their face leads there as long as the contest runs.</summary>
public sealed class LeaderboardPlayerVisuals : FrameworkBehaviour<UserProfileModule>
{
    [Inject] private UserProfileModule _profile = null!;

    [Authored] private Text _placeText = null!;

    /// <summary>For the first places.</summary>
    [Authored] private Image _topPlace = null!;
    [Authored] private List<Sprite> _topPlaces = [];
    [Authored] private Text _nameText = null!;
    [Authored] private Text _scoreText = null!;
    [Authored] private Transform _avatarContainer = null!;

    /// <summary>Only in the player's own look.</summary>
    [Authored] private Button? _avatarButton = null;
    [Authored] private PrizeView _prize = null!;

    private SceneObject? _avatar;
    private string _avatarId = "";

    public void UpdateVisuals(LeaderboardPlayerData data)
    {
        // Rows are filled before they wake.
        base.OnWake();
        _placeText.Value = data.Place > 0 ? data.Place.ToString(CultureInfo.CurrentCulture) : "-";
        var medal = _topPlaces.ElementAtOrDefault(data.Place - 1);
        _topPlace.SceneObject.SetActive(medal is not null);
        _topPlace.Sprite = medal;
        ShowName(data.IsCurrentUser ? _profile.DisplayName : data.PlayerName);
        _scoreText.Value = data.Score.ToString(CultureInfo.CurrentCulture);
        ShowAvatar(data.IsCurrentUser ? _profile.AvatarUrl : data.AvatarId);
        _prize.Show(data.Prize, data.ChestType);
    }

    protected override void OnStart()
    {
        if (_avatarButton is null)
            return;
        _avatarButton.Clicked += OpenProfile;
        _profile.OnRename += ShowName;
        _profile.OnSelectNewAvatar += ShowAvatar;
    }

    protected override void OnDestroy()
    {
        if (_avatarButton is null || _profile is null)
            return;
        _avatarButton.Clicked -= OpenProfile;
        _profile.OnRename -= ShowName;
        _profile.OnSelectNewAvatar -= ShowAvatar;
    }

    private void ShowName(string name) => _nameText.Value = name;

    private void ShowAvatar(string avatarId)
    {
        if (avatarId == _avatarId)
            return;
        _avatarId = avatarId;
        _avatar?.Destroy();
        _avatar = _profile.InstantiateAvatar(avatarId, _avatarContainer);
    }

    private void OpenProfile()
    {
        if (SceneObject.GetComponentInParents<TournamentActionWindow>()?.Action is not { IsTimerFinished: true })
            _profile.ShowUserProfileWindow("league").Forget();
    }
}
