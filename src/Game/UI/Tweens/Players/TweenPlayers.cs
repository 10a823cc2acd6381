namespace Orvat.Framework.OrvatTween.Impl;

/// <summary>Plays an animation on its own object or on another one.</summary>
public sealed class TweenPlayer : BaseTweenPlayer
{
    [Authored] private bool _useCustomTarget = false;
    [Authored] private Transform? _targetTransform = null;

    protected override IEnumerable<Transform> Targets => [_useCustomTarget ? _targetTransform! : Transform];
}

/// <summary>Plays an animation on several objects at once.</summary>
public sealed class TweensPlayer : BaseTweenPlayer
{
    [Authored] private Transform[] _listTargetsTransform = [];

    protected override IEnumerable<Transform> Targets => _listTargetsTransform;
}
