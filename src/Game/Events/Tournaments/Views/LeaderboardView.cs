using Engine.UI;
using Orvat.DeveVudodad.UserAvatars.Impl;
using Orvat.Framework;
using Orvat.Framework.Gui.Impl;
using Orvat.Framework.Localization;

namespace Orvat.DeveVudodad.Tournaments.Impl;

/// <summary>A board of players. While the player's row lies below what is in sight, a copy of it stands at the edge and leads there.</summary>
public abstract class LeaderboardView : FrameworkBehaviour<UserProfileModule>
{
    /// <summary>On a long board each place goes by faster.</summary>
    private const float LongestScrollSeconds = 1.2f;

    [Inject] private ILocalization _localization = null!;

    [Authored] private RecyclingList _list = null!;

    /// <summary>The copy.</summary>
    [Authored] private LeaderboardPlayer _stationaryPlayerView = null!;
    [Authored] private float _durationToScrollOnePlace = 0.05f;

    /// <summary>In place of the board.</summary>
    [Authored] private Text _message = null!;

    private List<LeaderboardPlayerData> _players = [];

    /// <summary>Counted from 0.</summary>
    private int _currentPlayerIndex;

    public bool IsBoardEmpty => _players.Count == 0;

    // What there is to say in place of the board.
    [Authored]
    protected string BannedKey { get; private set; } = "";

    [Authored]
    protected string NoInternetKey { get; private set; } = "";

    [Authored]
    protected string SomethingWentWrongKey { get; private set; } = "";

    /// <summary>Scrolls there, and answers how long that takes.</summary>
    public float MoveToIndexFromCurrentIndexPlayerIndex(int index, float durationToScrollOnePlace)
    {
        var places = Math.Abs(_currentPlayerIndex - index);
        durationToScrollOnePlace = LimitDuration(durationToScrollOnePlace, places);
        _list.MoveTo(index, durationToScrollOnePlace);
        return places * durationToScrollOnePlace;
    }

    protected override void OnStart()
    {
        _stationaryPlayerView.Clicked += MoveToCurrentPlayer;
        ShowUsers();
    }

    protected override void OnDestroy() => _stationaryPlayerView.Clicked -= MoveToCurrentPlayer;

    protected override void OnUpdate() => _stationaryPlayerView.SetVisibility(IsBoardEmpty || _list.IsBelowSight(_currentPlayerIndex));

    /// <summary>Also whenever there are others.</summary>
    protected abstract void ShowUsers();

    /// <param name="messageKey">Why there is no board; null if there is one.</param>
    /// <param name="freePlaces">How many are shown behind the last player.</param>
    protected void Show(IEnumerable<LeaderboardPlayerData> players, LeaderboardPlayerData own, string? messageKey, int freePlaces = 0)
    {
        _message.SceneObject.SetActive(messageKey is not null);
        if (messageKey is not null)
            _message.Value = _localization.GetText(messageKey);
        _players = messageKey is null ? [.. players] : [];
        _currentPlayerIndex = _players.FindIndex(player => player.IsCurrentUser);
        if (_currentPlayerIndex < 0 && messageKey is null)
        {
            // Who is not among the first takes the last row.
            _currentPlayerIndex = Math.Max(_players.Count - 1, 0);
            _players = [.. _players.Take(_currentPlayerIndex), own];
        }
        if (!IsBoardEmpty && freePlaces > 0)
            _players = [.. _players.SkipLast(1), _players[^1] with { HasMessage = true }, .. Enumerable.Repeat(LeaderboardPlayerData.Free, freePlaces)];
        _stationaryPlayerView.UpdateVisuals(own);
        _list.Show(_players.Count, (row, index) => row.RequireComponent<LeaderboardPlayer>().UpdateVisuals(_players[index]));
    }

    protected void MoveToCurrentPlayer()
    {
        if (!IsBoardEmpty)
            _list.MoveTo(_currentPlayerIndex, LimitDuration(_durationToScrollOnePlace, _currentPlayerIndex));
    }

    private static float LimitDuration(float secondsForPlace, int places) => Math.Min(secondsForPlace, LongestScrollSeconds / Math.Max(places, 1));
}
