using System.Globalization;
using Engine.UI;
using Orvat.DeveVudodad.LiveOps;
using Orvat.DeveVudodad.LiveOps.Impl;
using Orvat.DeveVudodad.Tokens;
using Orvat.DeveVudodad.UserAvatars.Impl;
using Orvat.Framework;
using Orvat.Framework.Localization;
using Orvat.HollinOfUsko.Gui.Impl;

namespace Orvat.DeveVudodad.Tournaments.Impl;

/// <summary>A row of a board, with the prize that its place would bring.</summary>
/// <param name="Place">Below 1 for somebody without one.</param>
public sealed record LeaderboardPlayerData(
    string PlayerName, string AvatarId, int Place, int Score, bool IsCurrentUser, IReadOnlyList<TokenAmountById> Prize, TokensChestType ChestType);

/// <summary>Shows a row in one of two looks, for the player and for others.</summary>
public sealed class LeaderboardPlayer : Component
{
    [Authored] private SceneObject _content = null!;
    [Authored] private Button _button = null!;
    [Authored] private LeaderboardPlayerVisuals _currentUser = null!;
    [Authored] private LeaderboardPlayerVisuals _otherUser = null!;

    public event Action Clicked
    {
        add => _button.Clicked += value;
        remove => _button.Clicked -= value;
    }

    public void SetVisibility(bool isVisible) => _content.SetActive(isVisible);

    public void UpdateVisuals(LeaderboardPlayerData data)
    {
        _currentUser.SceneObject.SetActive(data.IsCurrentUser);
        _otherUser.SceneObject.SetActive(!data.IsCurrentUser);
        (data.IsCurrentUser ? _currentUser : _otherUser).UpdateVisuals(data);
    }
}

/// <summary>One look of a row.</summary>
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
    private string _avatarId = "";

    public void UpdateVisuals(LeaderboardPlayerData data)
    {
        // Rows are filled before they wake.
        base.OnWake();
        _placeText.Value = data.Place > 0 ? data.Place.ToString(CultureInfo.CurrentCulture) : "-";
        var medal = _topPlaces.ElementAtOrDefault(data.Place - 1);
        _topPlace.SceneObject.SetActive(medal is not null);
        _topPlace.Sprite = medal;
        _nameText.Value = data.IsCurrentUser ? _profile.DisplayName : data.PlayerName;
        _scoreText.Value = data.Score.ToString(CultureInfo.CurrentCulture);
        ShowAvatar(data.IsCurrentUser ? _profile.AvatarUrl : data.AvatarId);
        _prize.Show(data.Prize, data.ChestType);
    }

    private void ShowAvatar(string avatarId)
    {
        if (avatarId == _avatarId)
            return;
        _avatarId = avatarId;
        _avatar?.Destroy();
        _avatar = _profile.InstantiateAvatar(avatarId, _avatarContainer);
    }
}

/// <summary>A prize in a list: one good as it is, several in a chest that tells of them when it is tapped.</summary>
public sealed class PrizeView : FrameworkBehaviour<ITokens>
{
    [Inject] private ITokens _tokens = null!;
    [Inject] private ILocalization _localization = null!;

    [Authored] private SceneObject _single = null!;
    [Authored] private Image _icon = null!;
    [Authored] private Text _amount = null!;
    [Authored] private ChestTweenView _chest = null!;
    [Authored] private BubbleHint _chestHint = null!;
    [Authored] private SceneObject _chestHintTemplate = null!;

    public void Show(IReadOnlyList<TokenAmountById> prize, TokensChestType chestType)
    {
        base.OnWake();
        _single.SetActive(prize.Count == 1);
        _chest.SceneObject.SetActive(prize.Count > 1);
        if (prize is [var only] && _tokens.GetTokenById(only.TokenId) is { } token)
        {
            _icon.Sprite = token.Icon;
            _amount.Value = _localization.FormatAmount(token, only.Amount);
        }
        else if (prize.Count > 1)
        {
            _chest.SetSkin(chestType);
            _chestHint.OverrideBubbleHintTemplate(_chestHintTemplate, new DataProvider(prize));
        }
    }
}

/// <summary>The chest in the window of a prize.</summary>
public sealed class PrizeChest : Component, IDataConsumer
{
    [Authored] private ChestTweenView _chest = null!;

    public void SetData(IDataProvider? dataProvider)
    {
        if (dataProvider?.GetData<RacePrize>() is { } prize)
            _chest.SetSkin(prize.ChestType);
    }
}
