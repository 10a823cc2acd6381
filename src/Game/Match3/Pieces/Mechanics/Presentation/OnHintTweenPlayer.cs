using Orvat.Framework.OrvatTween;

namespace Orvat.HollinOfUsko.Match3.Impl;

/// <summary>Moves a part of the content when it is hinted.</summary>
public sealed class OnHintTweenPlayer : BaseModularMechanicLogic
{
    [Authored] private ITweenSequenceData? _onHintTweenData = null;
    [Authored] private Transform? _tweenTargetTransform = null;

    protected override void OnContentHintStarted()
    {
        if (_tweenTargetTransform is not null)
            _onHintTweenData?.CreateTweenSequence(_tweenTargetTransform).Play(0);
    }
}
