using Engine.Animation;

namespace Orvat.DeveVudodad.Match3.Impl.Core.Items.Chips;

/// <summary>The pictures of a colour chip.</summary>
public sealed class ColorChipView : Component, IAnimated, IAlfaSettable
{
    [Authored] private SpriteRenderer[] _spriteRenderers = [];

    public ContentAnimator? Animator => GetComponent<ContentAnimator>();

    public ItemColor Color { get; set; }

    public void SetAlphaForRenderer(float alpha) => throw new NotImplementedException();

    public void SetLayerImage(SortingLayerAndOrder layerBinder) => throw new NotImplementedException();

    public void ResetSpritesRenderers() => throw new NotImplementedException();

    public void Reset() => throw new NotImplementedException();

    public IEnumerable<string> GetAnimationNames() =>
        [
            ContentAnimator.AWAKE, ContentAnimator.CREATE, ContentAnimator.GENERATE, ContentAnimator.DESTROYING,
            ContentAnimator.GLITTING, ContentAnimator.IDLE, ContentAnimator.LANDING, ContentAnimator.PRESS,
            ContentAnimator.PRESSED, ContentAnimator.UNDER_BLOCK, ContentAnimator.UNPRESS, ContentAnimator.RECOLOR,
        ];
}
