using Orvat.DeveVudodad.Match3.Impl.Core.Items;

namespace Orvat.HollinOfUsko.Match3.Impl;

/// <summary>Plays one of several animations, others while the content is off.</summary>
public sealed class RandomTurnOffAbleSkeletalAnimationPlayer : Component
{
    [Authored] private SlotContentSkeletalMultilayerTurnOffAbleView _targetView = null!;
    [Authored] private string[] _turnedOnPlayedAnimations = [];
    [Authored] private string[] _turnedOffPlayedAnimations = [];

    /// <summary>Nothing else is cut short.</summary>
    [Authored] private bool _canPlayAnimationsOnlyFromIdle = false;

    public void PlayRandomAnimation()
    {
        if (_canPlayAnimationsOnlyFromIdle && !_targetView.IsAnimationPlayed(AnimationType.OnIdleAnimation))
            return;
        var names = _targetView.IsTurnedOn ? _turnedOnPlayedAnimations : _turnedOffPlayedAnimations;
        _targetView.PlayAnimationByName(names.Length == 0 ? "" : names[Randomness.Looks.Next(names.Length)], null);
    }
}
