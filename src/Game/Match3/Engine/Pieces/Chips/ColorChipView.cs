/*
 * Holds the sprite renderers, the animator and the colour value of a chip, and ColorChip hands its
 * alpha, sorting layer and reset work to it. Color is a plain stored value: setting it paints
 * nothing, and the painting is done by ColorChip.Repaint. A reset needs both
 * ResetSpritesRenderers, for alpha and scale, and Reset, for the pose.
 */
namespace Orvat.DeveVudodad.Match3.Impl.Core.Items.Chips;

/// <summary>The pictures of a colour chip.</summary>
public sealed class ColorChipView : Component, IAnimated, IAlfaSettable
{
    [Authored] private SpriteRenderer[] _spriteRenderers = [];

    /// <summary>
    /// Looked up at the first read and then kept; while none is found, the next read searches
    /// again.
    /// </summary>
    public ContentAnimator? Animator => field ??= GetComponent<ContentAnimator>();

    public ItemColor Color { get; set; }

    public void SetAlphaForRenderer(float alpha)
    {
        // Replaces only the alpha, so the tint of the renderer stays.
        foreach (var renderer in _spriteRenderers)
            renderer.Color = renderer.Color with { A = alpha };
    }

    public void SetLayerImage(SortingLayerAndOrder layerBinder)
    {
        foreach (var renderer in _spriteRenderers)
            renderer.SortingLayer = layerBinder.layerID;
    }

    public void ResetSpritesRenderers()
    {
        SetAlphaForRenderer(1);
        foreach (var renderer in _spriteRenderers)
            renderer.Transform.LocalScale = Vector3.One;
    }

    /// <summary>Back to the first pose.</summary>
    public void Reset()
    {
        Animator?.Play(ContentAnimator.AWAKE);
        Animator?.Stop();
    }

    public IEnumerable<string> GetAnimationNames() =>
        [
            ContentAnimator.AWAKE, ContentAnimator.CREATE, ContentAnimator.GENERATE, ContentAnimator.DESTROYING,
            ContentAnimator.GLITTING, ContentAnimator.IDLE, ContentAnimator.LANDING, ContentAnimator.PRESS,
            ContentAnimator.PRESSED, ContentAnimator.UNDER_BLOCK, ContentAnimator.UNPRESS, ContentAnimator.RECOLOR,
        ];
}
