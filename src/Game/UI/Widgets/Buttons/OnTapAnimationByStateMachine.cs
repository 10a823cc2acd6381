using Engine.Animation;
using Orvat.Framework.Gui.Impl;

namespace Orvat.HollinOfUsko.Gui.Impl;

public sealed class OnTapAnimationByStateMachine : BaseOnTapAnimationComponent<Animator>
{
    [Authored] private string _tapTriggerName = "Tap";

    protected override void OnTapAnimation() => AnimatedObject?.SetTrigger(_tapTriggerName);
}
