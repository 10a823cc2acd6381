using Orvat.Framework.OrvatTween;

namespace Orvat.HollinOfUsko.Match3.Impl;

/// <summary>Moves a part of the content when it is pressed.</summary>
public sealed class OnPressTweenPlayer : BaseModularMechanicLogic
{
    [Authored] private ITweenSequenceData? _onPressTweenData = null;
    [Authored] private Transform? _tweenTargetTransform = null;

    protected override void OnContentPressStarted()
    {
        if (_tweenTargetTransform is not null)
            _onPressTweenData?.CreateTweenSequence(_tweenTargetTransform).Play(0);
    }
}
