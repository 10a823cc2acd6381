using System.Globalization;
using Engine.UI;
using Newtonsoft.Json;
using Orvat.DeveVudodad.LiveOps;
using Orvat.DeveVudodad.Tournaments;
using Orvat.DeveVudodad.Tournaments.Impl;
using Orvat.DeveVudodad.UserAvatars;
using Orvat.DeveVudodad.UserAvatars.Impl;
using Orvat.Framework;
using Orvat.Framework.Localization;
using Orvat.HollinOfUsko.Gui.Impl;

namespace Orvat.HollinOfUsko.WeaklyContest;

/// <summary>Somebody on the board: their place with what it pays, their tokens, and the rank that they have reached.</summary>
public sealed class WeeklyContestPlayerView : FrameworkBehaviour<IWeeklyContestModel>
{
    private const int PrizePlaces = 3;

    [Inject] private IWeeklyContestModel _weeklyContestModel = null!;
    [Inject] private UserProfileModule _userProfileModule = null!;
    [Inject] private IUserProfileSavePart _userProfileSavePart = null!;
    [Inject] private ILocalization _localization = null!;

    /// <summary>For all places behind the first ones.</summary>
    [Authored] private Text _simplePlaceText = null!;
    [Authored] private Text _prizePlaceText = null!;
    [Authored] private Text _scoreText = null!;
    [Authored] private Text _nameText = null!;
    [Authored] private List<StutusObjectByWeeklyContestStatus> _stutusObjectByWeeklyContestStatus = [];

    /// <summary>Says what the mark means.</summary>
    [Authored] private BubbleHint _statusHint = null!;

    /// <summary>Of the first places, and one for all others.</summary>
    [Authored] private List<WeeklyContestChestView> _chestsViews = [];
    [Authored] private PrizeView _prize = null!;
    [Authored] private Transform _avatarPlaceHolder = null!;

    private int _place;
    private bool _isCurrentUser;

    public void Init(TournamentActionUserData weeklyContestPlayerData)
    {
        _isCurrentUser = weeklyContestPlayerData.UserId == _weeklyContestModel.CurrentUserId;
        ShowScore(_isCurrentUser ? _weeklyContestModel.Tokens : weeklyContestPlayerData.Score);
        ShowPlaceAtOnce(weeklyContestPlayerData.Place);
        // The player's own plate knows whose it is.
        if (!_isCurrentUser)
            ShowNeighbour(weeklyContestPlayerData);
        var status = _isCurrentUser ? _userProfileSavePart.WeeklyContestStatus : GetStatus(weeklyContestPlayerData);
        foreach (var row in _stutusObjectByWeeklyContestStatus)
            row.StatusObject.SetActive((int)row.Status == status);
        var reached = _stutusObjectByWeeklyContestStatus.Find(row => (int)row.Status == status);
        _statusHint.SceneObject.SetActive(reached is not null);
        if (reached is null)
            return;
        _statusHint.Initialize(null, isShowSingleReward: false);
        _statusHint.HintText = _localization.GetText(reached.StatusNameKey);
    }

    /// <param name="index">The place, counted from 0.</param>
    public void SetPlace(int index) => ShowPlaceAtOnce(index + 1);

    /// <summary>Counts to another place. What the place pays changes with the last step, but who leaves the first places leaves their chests at once.</summary>
    public async ValueTask ChangePlaceAsync(int index, float oneStepDuration, int direction, CancellationToken cancellation)
    {
        var (start, target) = (_place, index + 1);
        var isDowngrade = target > PrizePlaces && start <= PrizePlaces;
        if (isDowngrade)
            ChangeChest(start, target, cancellation);
        while (_place != target)
        {
            if (!isDowngrade && Math.Abs(_place - target) == 1)
                ChangeChest(start, target, cancellation);
            await Wait.Seconds(oneStepDuration, cancellation: cancellation);
            _place += direction;
            WritePlace();
        }
    }

    protected override void OnEnable()
    {
        if (_isCurrentUser)
            ShowScore(_weeklyContestModel.Tokens);
    }

    private void ShowNeighbour(TournamentActionUserData neighbour)
    {
        _nameText.Value = neighbour.PlayerName ?? "";
        if (_userProfileModule.InstantiateAvatar(neighbour.AvatarUrl ?? "", _avatarPlaceHolder) is null)
            _userProfileModule.InstantiateAvatar(_userProfileModule.GetDefaultAvatarId(), _avatarPlaceHolder);
    }

    private int GetStatus(TournamentActionUserData player)
    {
        if (_weeklyContestModel.TryGetContestStatusForUser(player.UserId, out var known))
            return known.WeeklyContestStatus;
        try
        {
            return UserMetadata.GetUserMetaData(player.Metadata).WeeklyContestData.WeeklyContestStatus;
        }
        catch (JsonException)
        {
            return (int)WeeklyContestStatus.Non;
        }
    }

    private void ShowPlaceAtOnce(int place)
    {
        _place = place;
        WritePlace();
        ShowKindOfPlace(place);
        for (var i = 0; i < _chestsViews.Count; i++)
            _chestsViews[i].ActiveChestView(i == GetChestIndex(place));
    }

    private void WritePlace() => _simplePlaceText.Value = _prizePlaceText.Value = _place.ToString(CultureInfo.CurrentCulture);

    private void ShowKindOfPlace(int place)
    {
        _prizePlaceText.SceneObject.SetActive(place <= PrizePlaces);
        _simplePlaceText.SceneObject.SetActive(place > PrizePlaces);
        _prize.Show(_weeklyContestModel.GetPlaceRewardTokens(place), GetChestType(place));
    }

    private void ChangeChest(int previousPlace, int place, CancellationToken cancellation)
    {
        ShowKindOfPlace(place);
        var (hidden, shown) = (_chestsViews[GetChestIndex(previousPlace)], _chestsViews[GetChestIndex(place)]);
        if (hidden == shown)
            return;
        hidden.HideChestView(cancellation).Quietly().Forget();
        shown.ShowChestView(cancellation).Quietly().Forget();
    }

    private int GetChestIndex(int place) => Math.Clamp(place - 1, 0, _chestsViews.Count - 1);

    private static TokensChestType GetChestType(int place) => place switch
    {
        1 => TokensChestType.BpChest6,
        2 => TokensChestType.BpChest5,
        3 => TokensChestType.BpChest2,
        _ => TokensChestType.NonChest,
    };

    private void ShowScore(int score) => _scoreText.Value = score.ToString(CultureInfo.CurrentCulture);
}

/// <summary>The mark of a rank.</summary>
public sealed class StutusObjectByWeeklyContestStatus
{
    [Authored] private WeeklyContestStatus _status = WeeklyContestStatus.Non;
    [Authored] private SceneObject _statusObject = null!;
    [Authored] private string _statusNameKey = "";

    public WeeklyContestStatus Status => _status;

    public SceneObject StatusObject => _statusObject;

    public string StatusNameKey => _statusNameKey;
}
