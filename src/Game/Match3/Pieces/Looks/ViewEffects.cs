using Orvat.DeveVudodad.Match3.Impl.Core;
using Orvat.DeveVudodad.Match3.Impl.Core.Items;

namespace Orvat.HollinOfUsko.Match3.Impl;

internal static class ViewEffects
{
    /// <summary>Emits an effect where a content is seen. It stays in the slot when the content goes.</summary>
    public static void PlayAtView(this Content content, IEffect? template, BaseSlotContent? slotContent, Transform view, bool isTurnedWithView, bool isTurnedByMirroring)
    {
        if (slotContent is { IsAnimationPaused.Value: true }
            || content.EmitEffectAndPlay(template, slotContent?.ParentSlot.OrNone()?.Transform ?? view, view.Position) is not { } effect)
            return;
        if (isTurnedWithView)
            effect.Transform.Rotation = view.Rotation;
        if (isTurnedByMirroring && view.World.M11 < 0)
            effect.Transform.Rotation += new Vector3(0, 0, 180);
    }
}
