/*
 * Draws a content by adding its slots to shared renderers in TilemapRendererMechanicsView, and
 * erases it by removing them. Setup stores slots, layer and renderer keys but draws nothing;
 * ShowView and HideView switch the drawing on and off. A layer is lost either through RemoveLayer,
 * after a hit or a destroy, or through ChangeLayer, which is told the new number. Both erase
 * first, then change the layer and draw what is left.
 */
using System.Collections;
using Orvat.DeveVudodad.Match3.Impl;
using Orvat.DeveVudodad.Match3.Impl.Core;
using Orvat.DeveVudodad.Match3.Impl.Core.Items;

namespace Orvat.HollinOfUsko.Match3.Impl;

/// <summary>Draws a content as a part of a surface that it shares with its neighbours of the same kind.</summary>
public sealed class TilemapRendererSlotContentView : BaseSlotContentView
{
    [Inject] private Content _content = null!;
    [Inject] private TilemapRendererMechanicsView _tilemapRendererMechanicsView = null!;
    [Inject] private MatchThreeSettings _settings = null!;
    [Authored] private IEffect? _destroyEffect = null;
    [Authored] private LayerViewData[] _layersViewData = [];

    /// <summary>Lower layers are seen below the present one.</summary>
    [Authored] private bool _isLayersViewAdditive = false;

    /// <summary>Each content has a surface for itself.</summary>
    [Authored] private bool _isDividedByParentSlot = false;

    [Authored] private bool _isDestroyViewOnHitFirstStage = false;
    /// <summary>
    /// Tells whether the content is meant to be seen. OnDisable erases but leaves this set, so that
    /// OnEnable knows to draw again.
    /// </summary>
    private bool _isRenderingEnabled;
    private Slot? _parentSlot;
    private IReadOnlyList<Slot> _contentSlots = [];
    private int _layer;
    /// <summary>
    /// Ends a delayed RemoveLayer when the view is set up anew or destroyed.
    /// </summary>
    private CancellationTokenSource _cancellationTokenSource = new();

    /// <summary>What belongs together loses a layer with the change, not with the hit.</summary>
    private bool _bindDestroyOnFirstStageToChangeLayer;

    public override IEffect? DestroyEffect => _destroyEffect;

    /// <summary>
    /// Layers count from 1 and the array from 0, so layer 2 is entry 1. Layer 0 or one beyond the
    /// array gives null.
    /// </summary>
    private LayerViewData? CurrentLayer => _layer < 1 ? null : _layersViewData.ElementAtOrDefault(_layer - 1);

    /// <summary>
    /// A layer given in the info goes before the life of the content, which is the fallback.
    /// </summary>
    public override void OnSetupByContentInfo(BaseSlotContent slotContent, Slot? slot, SlotContentData? info) =>
        Setup(slotContent, slot, info?.parameters.Find(LevelItemAttributes.LAYER)?.Int ?? slotContent.ContentLife, info);

    public override void OnSetup(BaseSlotContent slotContent, Slot? slot) => Setup(slotContent, slot, slotContent.ContentLife, info: null);

    public override void OnViewCreate(Action? onComplete) => ShowView();

    public override void OnViewKill() => HideView();

    public override void OnViewHit(Action? onComplete)
    {
        if (CurrentLayer?.HitEffect is { } effect && _parentSlot.OrNone() is { } slot)
            _content.EmitEffectAndPlay(effect, slot.Transform);
    }

    public override void OnViewHit(float forceDuration, Action? onComplete)
    {
        // Comes before the removal, because the effect belongs to the layer that is about to go.
        // With a delay of 0 nothing is awaited, and the layer is gone when this method returns.
        OnViewHit(onComplete);
        if (_isDestroyViewOnHitFirstStage && !_bindDestroyOnFirstStageToChangeLayer)
            RemoveLayer(delay: 0).Forget();
    }

    public override void OnViewDestroy(Action? onComplete)
    {
        if (_destroyEffect is not null)
            foreach (var slot in _contentSlots)
                _content.EmitEffectAndPlay(_destroyEffect, slot.Transform);
        // When views go at the first stage, the hit or the change of layer takes the layer away,
        // and a removal here would take another.
        if (!_isDestroyViewOnHitFirstStage)
            RemoveLayer(_settings.HitSecondStageDuration).Forget();
    }

    public override void OnChangeLayer(int layer) => StartRoutine(ChangeLayer(layer));

    public override void ShowView()
    {
        _isRenderingEnabled = true;
        Draw();
    }

    public override void HideView()
    {
        Erase();
        _isRenderingEnabled = false;
    }

    protected override void OnEnable()
    {
        if (_isRenderingEnabled)
            Draw();
    }

    protected override void OnDisable()
    {
        if (_isRenderingEnabled)
            Erase();
    }

    protected override void OnDestroy()
    {
        Erase();
        _cancellationTokenSource.Cancel();
    }

    private void Setup(BaseSlotContent slotContent, Slot? slot, int layer, SlotContentData? info)
    {
        _parentSlot = slot;
        // All occupied slots of a content that spans several, else its own parent slot. If that is
        // missing the list is empty, and drawing and erasing do nothing.
        _contentSlots = slotContent is IMultiSlotMechanic { OccupiedSlots: var occupied } ? occupied : slotContent.ParentSlot.OrNone() is { } own ? [own] : [];
        _layer = layer;
        // Draw and Erase both look surfaces up by these keys, so the keys must not change while
        // the content is drawn.
        foreach (var view in _layersViewData)
            view.RendererKey = TilemapRendererMechanicsView.CreateRendererKey(view.TilemapSlotRenderer, info, _isDividedByParentSlot ? slot : null);
        // Holds only for a cluster element on a shared surface whose view goes at the first stage;
        // OnViewHit then leaves the layer to ChangeLayer.
        _bindDestroyOnFirstStageToChangeLayer = _isDestroyViewOnHitFirstStage && !_isDividedByParentSlot && slotContent is ClusterElement;
        // A removal still waiting for the former content would otherwise take a layer from the new
        // one.
        _cancellationTokenSource.Cancel();
        _cancellationTokenSource = new CancellationTokenSource();
    }

    private void Draw()
    {
        // With three layer views and _layer at 2, the additive mode draws 1 and 2, the other just
        // 2. Layer 0 draws nothing, and at 5 the additive mode stops at 3 while the other draws
        // nothing.
        foreach (var slot in _contentSlots)
            for (var layer = _isLayersViewAdditive ? 1 : Math.Max(_layer, 1); layer <= _layer && layer <= _layersViewData.Length; layer++)
                if (slot.Exists() && _layersViewData[layer - 1] is var view)
                    _tilemapRendererMechanicsView.AddSlotRendering(view.RendererKey, view.TilemapSlotRenderer, slot.position, this);
    }

    private void Erase()
    {
        // Goes through all layer views and not just the visible ones, so it need not know which
        // mode or layer was drawn.
        foreach (var slot in _contentSlots)
            foreach (var view in _layersViewData)
                if (slot.Exists())
                    _tilemapRendererMechanicsView.RemoveSlotRendering(view.RendererKey, slot.position, this);
    }

    private async ValueTask RemoveLayer(float delay)
    {
        if (delay > 0)
            await Wait.Seconds(delay, cancellation: _cancellationTokenSource.Token);
        Erase();
        // After the last layer nothing is left to draw, and a bound content gets its new layer
        // from ChangeLayer. Both stop here with rendering off, so that OnEnable does not bring the
        // old picture back. Otherwise layer 3 becomes 2 and is drawn.
        if (_layer == 1 || _bindDestroyOnFirstStageToChangeLayer)
        {
            _isRenderingEnabled = false;
            return;
        }
        _layer--;
        Draw();
    }

    private IEnumerator ChangeLayer(int newLayer)
    {
        // A bound content changes at once; the others keep the old layer until the second stage of
        // the hit is over.
        if (!_bindDestroyOnFirstStageToChangeLayer && _settings.HitSecondStageDuration > 0)
            yield return new WaitSeconds(_settings.HitSecondStageDuration);
        // Must come before the new number is set and drawn, because Erase clears all layers of
        // this content, the new one included.
        Erase();
        _layer = newLayer;
        Draw();
        // Turns rendering back on where RemoveLayer had switched it off, provided a layer is left.
        // A new layer of 0 leaves the flag as it was.
        _isRenderingEnabled |= newLayer > 0;
    }
}

/// <summary>How one layer of a content is drawn.</summary>
public sealed class LayerViewData
{
    /// <summary>
    /// Template for the shared surface: the first content to draw under the key has it emitted, and
    /// later ones use that instance.
    /// </summary>
    [Authored] private UskoDynamicTilemapSlotRenderer _tilemapSlotRenderer = null!;
    [Authored] private IEffect? _hitEffect = null;

    public UskoDynamicTilemapSlotRenderer TilemapSlotRenderer => _tilemapSlotRenderer;

    public IEffect? HitEffect => _hitEffect;

    /// <summary>Whoever has the same one draws on the same surface.</summary>
    public string RendererKey { get; set; } = "";
}
