using Orvat.DeveVudodad.Match3.Impl.Core;
using Orvat.DeveVudodad.Match3.Impl.Core.Items;

namespace Orvat.HollinOfUsko.Match3.Impl;

/// <summary>A piece of a stalk in which something flows to the head, faster while the stalk is drawn in.</summary>
public sealed class JadeColumnBodyPieceView : SpriteSlotContentViewWithDynamicMaterial
{
    [Authored] private float _pullMaterialSpeed = 0;

    public override void OnSetup(BaseSlotContent slotContent, Slot? slot)
    {
        base.OnSetup(slotContent, slot);
        (SpriteRenderer.Values ??= new ShaderValues()).Set("_OwnPlace", SpriteRenderer.Sprite!.GetPlace());
    }

    public void OnViewPulling(float duration) => Start(Pulse(_pullMaterialSpeed, duration), AnimationType.Unknown);
}
