using System.Globalization;
using Engine.UI;
using Orvat.DeveVudodad.UserAvatars.Impl;
using Orvat.Framework;

namespace Orvat.DeveVudodad.Tournaments.Impl;

/// <summary>One look of a row. The player's own has a <see cref="ProfileSettingsButton"/> for name and face.</summary>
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
    [Authored] private PrizeView _prize = null!;

    private SceneObject? _avatar;
    private string? _avatarId;

    public void UpdateVisuals(LeaderboardPlayerData data)
    {
        // Rows are filled before they wake.
        base.OnWake();
        _placeText.Value = data.Place > 0 ? data.Place.ToString(CultureInfo.CurrentCulture) : "-";
        var medal = _topPlaces.ElementAtOrDefault(data.Place - 1);
        _topPlace.SceneObject.SetActive(medal is not null);
        _topPlace.Sprite = medal;
        _scoreText.Value = data.Score.ToString(CultureInfo.CurrentCulture);
        _prize.Show(data.Prize, data.ChestType);
        if (data.IsCurrentUser)
            return;
        _nameText.Value = data.PlayerName;
        ShowAvatar(data.AvatarId);
    }

    private void ShowAvatar(string avatarId)
    {
        if (avatarId == _avatarId)
            return;
        _avatarId = avatarId;
        _avatar?.Destroy();
        // Others may have one that this version doesn't know.
        _avatar = _profile.InstantiateAvatar(avatarId, _avatarContainer) ?? _profile.InstantiateAvatar(_profile.GetDefaultAvatarId(), _avatarContainer);
    }
}
