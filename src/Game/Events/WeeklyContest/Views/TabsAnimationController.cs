using Engine.UI;
using Orvat.DeveVudodad.Sound;
using Orvat.Framework.OrvatTween;

namespace Orvat.HollinOfUsko.WeaklyContest;

/// <summary>Shows either the tasks or the board. A tab that comes has all the time it needs.</summary>
public sealed class TabsAnimationController : Component
{
    [Inject] private ISound _sound = null!;

    [Authored] private Button _buttonActivity = null!;
    [Authored] private Button _buttonLeaderboard = null!;
    [Authored] private SceneObject _tabActivityTransform = null!;
    [Authored] private SceneObject _tabLeaderboardTransform = null!;
    [Authored] private ITweenSequenceData _showActivityPart = null!;
    [Authored] private ITweenSequenceData _showLeaderboardPart = null!;
    [Authored] private ISoundData? _tabShowSoundData = null;

    /// <summary>Marks the tab that is seen.</summary>
    [Authored] private SceneObject _activityMark = null!;
    [Authored] private SceneObject _leaderboardMark = null!;

    protected override void OnWake()
    {
        _buttonActivity.Clicked += () => Show(isActivity: true).Quietly().Forget();
        _buttonLeaderboard.Clicked += () => Show(isActivity: false).Quietly().Forget();
        Select(isActivity: true);
        _buttonLeaderboard.Interactable = true;
    }

    private async ValueTask Show(bool isActivity)
    {
        Select(isActivity);
        if (_tabShowSoundData is not null)
            _sound.PlaySound(_tabShowSoundData);
        var (tween, tab) = isActivity ? (_showActivityPart, _tabActivityTransform) : (_showLeaderboardPart, _tabLeaderboardTransform);
        await tween.PlayAsync(tab.Transform, DestroyToken);
        DestroyToken.ThrowIfCancellationRequested();
        (isActivity ? _buttonLeaderboard : _buttonActivity).Interactable = true;
    }

    private void Select(bool isActivity)
    {
        _buttonActivity.Interactable = _buttonLeaderboard.Interactable = false;
        _tabActivityTransform.SetActive(isActivity);
        _tabLeaderboardTransform.SetActive(!isActivity);
        _activityMark.SetActive(isActivity);
        _leaderboardMark.SetActive(!isActivity);
    }
}
