using Engine.UI;
using Orvat.DeveVudodad.LiveOps;
using Orvat.DeveVudodad.Tokens;

namespace Orvat.DeveVudodad.Tournaments.Impl;

/// <summary>A row of a board, with the prize that its place would bring.</summary>
/// <param name="Place">Below 1 for somebody without one.</param>
public sealed record LeaderboardPlayerData(
    string PlayerName, string AvatarId, int Place, int Score, bool IsCurrentUser, IReadOnlyList<TokenAmountById> Prize, TokensChestType ChestType)
{
    /// <summary>A place that nobody has taken yet.</summary>
    public static LeaderboardPlayerData Free { get; } = new("", "", 0, 0, false, [], TokensChestType.NonChest) { IsMask = true };

    /// <summary>The board ends here, and says so.</summary>
    public bool HasMessage { get; init; }

    public bool IsMask { get; init; }
}

/// <summary>Shows a row in one of two looks, for the player and for others.</summary>
public sealed class LeaderboardPlayer : Component
{
    [Authored] private SceneObject _content = null!;
    [Authored] private Button _button = null!;
    [Authored] private LeaderboardPlayerVisuals _currentUser = null!;
    [Authored] private LeaderboardPlayerVisuals _otherUser = null!;

    /// <summary>For boards that may be short.</summary>
    [Authored] private SceneObject? _message = null;
    [Authored] private SceneObject? _mask = null;

    public event Action Clicked
    {
        add => _button.Clicked += value;
        remove => _button.Clicked -= value;
    }

    public void SetVisibility(bool isVisible) => _content.SetActive(isVisible);

    public void UpdateVisuals(LeaderboardPlayerData data)
    {
        _message?.SetActive(data.HasMessage);
        _mask?.SetActive(data.IsMask);
        _currentUser.SceneObject.SetActive(data.IsCurrentUser);
        _otherUser.SceneObject.SetActive(data is { IsCurrentUser: false, IsMask: false });
        if (data.IsMask)
            return;
        (data.IsCurrentUser ? _currentUser : _otherUser).UpdateVisuals(data);
    }
}
