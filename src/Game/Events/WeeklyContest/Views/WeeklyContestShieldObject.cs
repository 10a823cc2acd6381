/*
 * Puts the shield sprite of a stage on the image, and plays its entrance, with a sound if one is
 * set, and its exit; Init chooses the sprite and should come before the entrance.
 */
using Engine.UI;
using Orvat.DeveVudodad.Sound;
using Orvat.Framework.OrvatTween;

namespace Orvat.HollinOfUsko.WeaklyContest;

/// <summary>The emblem of the rank that the stage leads to.</summary>
public sealed class WeeklyContestShieldObject : Component
{
    [Inject] private ISound _sound = null!;

    [Authored] private WeeklyContestCompleteStageViewConfig _config = null!;
    [Authored] private Image _shieldImage = null!;
    [Authored] private ITweenSequenceData _showTweenData = null!;
    [Authored] private ITweenSequenceData _hideTweenData = null!;
    [Authored] private ISoundData? _showSoundData = null;

    /// <summary>
    /// The number is used as the index just as it comes, so the config needs an entry for each
    /// stage that is shown.
    /// </summary>
    public void Init(int stageNumber) => _shieldImage.Sprite = _config.CompleteStageViewsData[stageNumber].ShieldSprite;

    public async ValueTask PlayShowAnimationAsync(CancellationToken cancellation)
    {
        if (_showSoundData is not null)
            _sound.PlaySound(_showSoundData);
        // The sound is only started, so the caller waits for the tween alone.
        await _showTweenData.PlayAsync(Transform, cancellation);
    }

    public async ValueTask PlayHideAnimationAsync(CancellationToken cancellation) => await _hideTweenData.PlayAsync(Transform, cancellation);
}
