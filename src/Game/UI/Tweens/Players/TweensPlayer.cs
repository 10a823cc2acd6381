namespace Orvat.Framework.OrvatTween.Impl;

/// <summary>Plays an animation on several objects at once.</summary>
public sealed class TweensPlayer : BaseTweenPlayer
{
    [Authored] private Transform[] _listTargetsTransform = [];

    protected override IEnumerable<Transform> Targets => _listTargetsTransform;
}
