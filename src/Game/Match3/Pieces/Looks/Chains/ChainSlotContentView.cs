/*
 * Shows a chain as a stack of separate layer views, of which the first _layer are present. Setup
 * switches on the right number of them at the start of a life, and OnChangeLayer adds or breaks
 * layers from the top. Other calls are passed on to the whole stack, the present views or the
 * moving ones. Mirroring flips the views and picks which layer breaks with the mirrored effect.
 */
using Orvat.DeveVudodad.Match3.Impl;
using Orvat.DeveVudodad.Match3.Impl.Core;
using Orvat.DeveVudodad.Match3.Impl.Core.Items;

namespace Orvat.HollinOfUsko.Match3.Impl;

/// <summary>Shows a chain whose layers lie over each other, the lowest one first. Each breaks by itself.</summary>
public sealed class ChainSlotContentView : BaseSlotContentView
{
    [Authored] private ChainSlotContentSkeletalMultilayerView[] _layersViews = [];

    /// <summary>Otherwise only the layer on top moves.</summary>
    [Authored] private bool _isAnimationsVisibleInAllLayers = false;

    /// <summary>The layer that breaks the other way in a mirrored chain.</summary>
    [Authored] private int _downLayer = 1;

    /// <summary>The layer that does so in any other chain.</summary>
    [Authored] private int _upLayer = 2;

    /// <summary>
    /// A count, not an index: with 3 layers the top view is at index 2, and with 0 there is none.
    /// </summary>
    private int _layer;
    private bool _isMirrored;

    public enum ViewVariants
    {
        right = 0,
        left = 1,
    }

    private int LayerViewIndex => _layer - 1;

    private ChainSlotContentSkeletalMultilayerView? TopView => _layersViews.ElementAtOrDefault(LayerViewIndex);

    private IEnumerable<ChainSlotContentSkeletalMultilayerView> PresentViews => _layersViews.Take(_layer);

    /// <summary>
    /// Skipping all below the top leaves one view: with 3 layers, Take(3) and Skip(2) give the
    /// third.
    /// </summary>
    private IEnumerable<ChainSlotContentSkeletalMultilayerView> MovingViews =>
        _isAnimationsVisibleInAllLayers ? PresentViews : PresentViews.Skip(LayerViewIndex);

    public override void OnSetupByContentInfo(BaseSlotContent slotContent, Slot? slot, SlotContentData? info)
    {
        // Without a layer parameter the chain has one layer, whereas OnSetup gives it all its
        // views.
        Setup(slotContent, slot, info?.parameters.Find(LevelItemAttributes.LAYER)?.Int ?? 1);
        _isMirrored = info?.parameters.Find(LevelItemAttributes.VIEW_VARIANT)?.Int == (int)ViewVariants.left;
        // Flips the views that are switched off too, so a layer added later already faces the
        // right way.
        foreach (var view in _layersViews)
            view.SetInitialFlipX(_isMirrored);
    }

    public override void OnSetup(BaseSlotContent slotContent, Slot? slot) => Setup(slotContent, slot, _layersViews.Length);

    public override void OnViewCreate(Action? onComplete) => ForEach(_layersViews, view => view.OnViewCreate(null));

    public override void OnViewIdle(Action? onComplete) => ForEach(MovingViews, view => view.OnViewIdle(null));

    public override void OnViewClick(Action? onComplete) => ForEach(MovingViews, view => view.OnViewClick(null));

    public override void OnViewGlitting(Action? onComplete) => ForEach(MovingViews, view => view.OnViewGlitting(null));

    public override void OnViewHitAffect(Action? onComplete) => ForEach(MovingViews, view => view.OnViewHitAffect(null));

    public override void OnViewIdleActivity(Action? onComplete) => ForEach(MovingViews, view => view.OnViewIdleActivity(null));

    public override void OnViewHintIdle(Action? onComplete, bool isLoop = false) => ForEach(MovingViews, view => view.OnViewHintIdle(null));

    public override void OnViewHit(Action? onComplete) => Hit(null);

    public override void OnViewHit(float forceDuration, Action? onComplete) => Hit(onComplete);

    public override void OnChangeLayer(int layer)
    {
        while (_layer < layer)
        {
            // Counting up comes first, so TopView is the layer just added. The loop below breaks
            // the top layer before counting down: going from 3 to 1 breaks layer 3, then layer 2.
            _layer++;
            TopView?.SetActive(true);
        }
        for (; _layer > layer; _layer--)
        {
            // A count above the number of views has no view to break, but is still counted down.
            if (TopView is not { } broken)
                continue;
            // OnViewDestroy looks up the layer view at Layer + 1, so the view's own layer has to
            // drop to 0 first.
            broken.OnChangeLayer(0);
            // The callback holds on to this view, because TopView will have moved on when it runs.
            // With the authored defaults, layer 1 breaks the other way in a mirrored chain and
            // layer 2 in any other.
            broken.OnViewDestroy(() => broken.SetActive(false), _layer == (_isMirrored ? _downLayer : _upLayer));
        }
    }

    public override void PlayAnimationByType(AnimationType animationType, Action? onComplete) =>
        ForEach(_layersViews, view => view.PlayAnimationByType(animationType, null));

    /// <summary>
    /// Asks only the top layer, so Glitter ends when that one stops, whatever the lower ones still
    /// play.
    /// </summary>
    public override bool IsAnimationPlayed(AnimationType animationType) => TopView?.IsAnimationPlayed(animationType) == true;

    /// <summary>
    /// The longest of the layers, including those not present; 0 if there are no views.
    /// </summary>
    public override float GetHintAnimationDuration() => _layersViews.Select(view => view.GetHintAnimationDuration()).DefaultIfEmpty(0).Max();

    public override void SetInitialFlipX(bool initialFlipX) => ForEach(PresentViews, view => view.SetInitialFlipX(initialFlipX));

    public override void SetInitialFlipY(bool initialFlipY) => ForEach(PresentViews, view => view.SetInitialFlipY(initialFlipY));

    public override void ShowView() => ForEach(PresentViews, view => view.ShowView());

    public override void HideView() => ForEach(PresentViews, view => view.HideView());

    private static void ForEach(IEnumerable<ChainSlotContentSkeletalMultilayerView> views, Action<ChainSlotContentSkeletalMultilayerView> action)
    {
        foreach (var view in views)
            action(view);
    }

    /// <summary>Layers that broke in an earlier life are back.</summary>
    private void Setup(BaseSlotContent slotContent, Slot? slot, int layer)
    {
        // With 2 layers of 3, the first two views are switched on and set up and the third is
        // switched off.
        _layer = layer;
        for (var i = 0; i < _layersViews.Length; i++)
        {
            _layersViews[i].SetActive(i < layer);
            if (i < layer)
                _layersViews[i].OnSetup(slotContent, slot);
        }
    }

    private void Hit(Action? onComplete)
    {
        // Only the top layer takes the hit; the ones below merely react to the touch, and only if
        // they are allowed to move.
        if (_isAnimationsVisibleInAllLayers)
            ForEach(_layersViews.Take(LayerViewIndex), view => view.OnViewHitAffect(onComplete));
        TopView?.OnViewHit(onComplete);
    }
}
