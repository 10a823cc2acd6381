using Orvat.DeveVudodad.Match3.Impl.Core.Items;
using Orvat.DeveVudodad.Match3.Impl.Core.Items.Chips;

namespace Orvat.HollinOfUsko.Match3.Impl;

/// <summary>The move that a lesson wants to see. Contents may show it more plainly than a hint.</summary>
public sealed class UskoTutorialHint : UskoHint
{
    protected override void PlayIdleContentTweenClip(BaseSlotContent content)
    {
        if (content is IHintTarget target && HintedContent.Add(target))
            target.PlayTutorialHintIdle();
    }

    protected override void PlayDoubleTapTweenClip(BaseSlotContent content)
    {
        if (content is not IHintTarget target || !HintedContent.Add(target))
            return;
        target.PlayTutorialHintDoubleTap();
        if (content.ParentSlot is { } slot)
            StartSlotLightEffect(slot);
    }

    protected override void PlayMoveContentTweenClip(BaseSlotContent content, Vector3 fromPosition, Vector3 toPosition)
    {
        if (content is IHintTarget target && HintedContent.Add(target))
            target.PlayTutorialHintMove(fromPosition, toPosition);
    }
}
