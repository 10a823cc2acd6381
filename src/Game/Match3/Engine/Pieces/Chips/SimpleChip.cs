/*
 * Keeps a colour of its own and paints it on the sprites through Repaint, which first lets the
 * session replace a placeholder colour. Setup with content info and the dummy view take the colour
 * from level data, while plain setup draws one by weight from the level's design. Its end is a
 * sound and an animation, and Destroying does not wait for either.
 */
using System.Collections;

namespace Orvat.DeveVudodad.Match3.Impl.Core.Items.Chips;

/// <summary>A plain chip of one colour.</summary>
public sealed class SimpleChip
    : BaseChip, IColoredMatchable, IDestroyable, IDefaultSlotContent, IDefaultChip, INeedToBeSetup, ISpriteRendererLayerModifiable,
        IHasDummyView, ICarpetFillableContent
{
    [Authored] private List<SpriteRenderer> _spriteRenderers = [];
    [Authored] private int _destroyReward = 0;
    /// <summary>
    /// Cleared by HideDestroyAnimation and set again in OnKill, so hiding lasts for one life of the
    /// chip.
    /// </summary>
    private bool _isDestroyAnimationEnabled = true;

    public ItemColor Color { get; set; }

    public int DestroyReward => IsWithoutReward ? 0 : _destroyReward;

    public bool IsMarkedForDestroy { get; set; }

    /// <summary>
    /// The slot is open to the carpet only once the chip is marked or already being destroyed.
    /// </summary>
    public bool CanFillSlotWithCarpet => IsMarkedForDestroy || IsDestroying;

    public bool CanBeSetInNewSlot(LevelDesign profile, SlotSettings slot) => true;

    public override SlotContentData GetSlotContentData(Slot fromSlot)
    {
        var data = base.GetSlotContentData(fromSlot);
        data[LevelItemAttributes.COLOR].ItemColor = Color;
        return data;
    }

    public void OnSetupByContentInfo(Slot slot, SlotContentData info) => Repaint(info[LevelItemAttributes.COLOR].ItemColor);

    public void OnSetup(Slot slot)
    {
        // Without a session or a design the chip keeps its colour. The weights are looked up under
        // the name of the default chip, not of this one.
        if (SessionInfoModule.CurrentSessionInfo?.Design is { } design)
            Repaint(design.GetSelectedColorByWeightRandom(Match3ResourcesProvider.DefaultChip.SceneObject.Name));
    }

    public void InitDummyView(SlotContentData info) => Repaint(info[LevelItemAttributes.COLOR].ItemColor);

    public void Repaint(ItemColor color)
    {
        Color = SessionInfoModule.CurrentSessionInfo?.ColorChanger?.ChangeColor(color) ?? color;
        foreach (var view in SceneObject.GetComponentsInChildren<SetSpriteColor>(includeInactive: true))
            view.SetColor(Color);
    }

    public void SetLayerImage(SortingLayerAndOrder layerBinder)
    {
        // An empty list only gives a warning; the loop below then changes nothing.
        if (_spriteRenderers.Count == 0)
            Log.Warning($"SpriteRenderer<{SceneObject.Name}> isn't contain _spriteRenderers");
        foreach (var renderer in _spriteRenderers)
            renderer.SortingLayer = layerBinder.layerID;
    }

    public override void HideDestroyAnimation()
    {
        _isDestroyAnimationEnabled = false;
        StopAnimation();
    }

    public IEnumerator Destroying()
    {
        SoundModule.PlaySound(_destroyingSound);
        if (_isDestroyAnimationEnabled)
            PlayAnimation(ContentAnimator.DESTROYING);
        // Ends in the same step, so whoever runs this routine is not held up by the animation.
        yield break;
    }

    protected override void OnKill()
    {
        base.OnKill();
        _isDestroyAnimationEnabled = true;
    }
}
