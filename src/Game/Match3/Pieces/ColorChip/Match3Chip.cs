/*
 * Joins a chip to its view component and to mechanics that listen to its events. Initialize puts
 * the layer and colour back to their defaults; then setup goes one of two ways,
 * OnSetupByContentInfo with level data or OnSetup without it. Each way sets up the view, starts
 * its creation, takes the destroy effect from it and raises its own event. Later calls, such as
 * OnChangeLayer and Destroying, play a sound and leave the picture to the view.
 */
using System.Collections;
using Orvat.DeveVudodad.Match3.Impl;
using Orvat.DeveVudodad.Match3.Impl.Core;
using Orvat.DeveVudodad.Match3.Impl.Core.Items;
using Orvat.DeveVudodad.Match3.Impl.Core.Items.Chips;

namespace Orvat.HollinOfUsko.Match3.Impl;

/// <summary>A chip with a view of its own, which mechanics can be put beside.</summary>
public class Match3Chip
    : BaseChip, IModularSlotContent, INeedToBeSetup, IPostFieldInitialization, IDestroyable, ILayered, IOptionalColored, IColored,
        ICarpetFillableContent
{
    [Authored] private bool _isBlockChipImpulse = false;
    [Authored] private bool _isLandingAnimationEnabled = true;
    [Authored] private bool _isHittingVulnerableToNearMatchContents = false;
    [Authored] private bool _isColorEnabled = false;
    [Authored] private bool _canFillSlotWithCarpet = false;
    [Authored] private bool _canGetDamageByHits = true;
    private ItemColor _color = ItemColor.Unknown;
    /// <summary>
    /// This flag and the next remember which parameters the level data had, so that
    /// GetSlotContentData doesn't add a colour or a layer to a chip that came without one.
    /// </summary>
    private bool _hasColorParameter;
    private bool _hasLayerParameter;

    public event Action<Slot, SlotContentData>? OnSetupByContentInfoFinished;

    public event Action<Slot>? OnSetupFinished;

    public event Action? OnPostFieldInitializationFinished;

    public event Action? OnHintStarted;

    public override BaseSlotContentView View => field ??= SceneObject.RequireComponent<BaseSlotContentView>();

    public override bool IsBlockChipImpulse
    {
        get => _isBlockChipImpulse;
        set => _isBlockChipImpulse = value;
    }

    public override bool IsLandingAnimationEnabled => _isLandingAnimationEnabled;

    public override bool IsHittingVulnerableToNearMatchContents => _isHittingVulnerableToNearMatchContents;

    public bool IsColorEnabled => _isColorEnabled;

    public bool CanFillSlotWithCarpet => _canFillSlotWithCarpet;

    public override bool CanGetDamageByHits => _canGetDamageByHits;

    public bool IsMarkedForDestroy { get; set; }

    public int Layer { get; set; }

    public int DestroyReward => 0;

    public int DestroyLayerReward => 0;

    public float ChangeLayerDuration => M3Settings.HitSecondStageDuration;

    public ItemColor Color
    {
        get => _color;
        set => Repaint(value);
    }

    /// <summary>Without settings, a chip has one layer and no colour.</summary>
    public override void Initialize()
    {
        // Cleared before the base class initializes, so that nothing from an earlier setup carries
        // over.
        Layer = 1;
        _color = ItemColor.Unknown;
        _hasLayerParameter = _hasColorParameter = false;
        base.Initialize();
    }

    public int GetLayerCount() => View.LayersCount;

    public virtual void OnSetupByContentInfo(Slot slot, SlotContentData info)
    {
        // Without the parameter Layer stays as it was, which is 1 after Initialize. With 3 it
        // becomes 3, and GetSlotContentData later writes whatever Layer is by then.
        _hasLayerParameter = info.TryGetParameter(LevelItemAttributes.LAYER, out var layer);
        if (layer is not null)
            Layer = layer.Int;
        _hasColorParameter = info.TryGetParameter(LevelItemAttributes.COLOR, out var color);
        if (color is not null)
            Repaint(color.ItemColor);
        View.OnSetupByContentInfo(this, slot, info);
        View.OnViewCreate(null);
        // Taken only after the view has been set up, so that an effect which depends on the level
        // data is the right one.
        OverrideDestroyingEffect(View.DestroyEffect);
        // Raised last, so that listeners find the layer, the colour and the view already set.
        OnSetupByContentInfoFinished?.Invoke(slot, info);
    }

    /// <summary>
    /// The flags aren't touched here, so after Initialize a chip set up this way writes neither
    /// layer nor colour into its data.
    /// </summary>
    public void OnSetup(Slot slot)
    {
        View.OnSetup(this, slot);
        View.OnViewCreate(null);
        OverrideDestroyingEffect(View.DestroyEffect);
        OnSetupFinished?.Invoke(slot);
    }

    public void PostFieldInitialize() => OnPostFieldInitializationFinished?.Invoke();

    public void Repaint(ItemColor color)
    {
        // The colour is kept even if the view isn't an IColoredView; such a view just doesn't
        // change its look.
        _color = color;
        (View as IColoredView)?.SetColor(color);
    }

    public override IEnumerator StartGlitting(Action? onComplete)
    {
        OnHintStarted?.Invoke();
        SoundModule.PlaySound(_hintSound);
        return View.Glitter(onComplete);
    }

    /// <summary>
    /// Layer itself isn't changed here; it has to be set through its own setter.
    /// </summary>
    public void OnChangeLayer(int layer)
    {
        SoundModule.PlaySound(_layerDownSound);
        View.OnChangeLayer(layer);
    }

    /// <summary>The view's animation goes on by itself.</summary>
    public IEnumerator Destroying()
    {
        SoundModule.PlaySound(_destroyingSound);
        View.OnViewDestroy(null);
        yield break;
    }

    public override SlotContentData GetSlotContentData(Slot fromSlot)
    {
        var data = base.GetSlotContentData(fromSlot);
        if (_hasLayerParameter)
            data[LevelItemAttributes.LAYER].Int = Layer;
        if (_hasColorParameter)
            data[LevelItemAttributes.COLOR].ItemColor = _color;
        return data;
    }

    protected override IEnumerator StartDestroyingAfterDelay(double startDelayTime)
    {
        // Hidden at the call itself, as this method isn't an iterator, so the chip is out of sight
        // before the base routine begins its delay. A chip without a ViewRoot skips this.
        ViewRoot?.SetActive(false, "the chip is destroyed");
        return base.StartDestroyingAfterDelay(startDelayTime);
    }
}
