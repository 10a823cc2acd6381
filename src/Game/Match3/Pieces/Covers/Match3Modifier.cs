/*
 * Base for covers and floors of a slot, which keeps a layer count and a colour and leaves the
 * drawing to its view. Initialize gives the defaults; then either setup method passes the modifier
 * to the view, shows it and raises its event last, so listeners find the view ready. Later calls
 * for hints, layer changes and destruction play a sound and go on to the view.
 */
using System.Collections;
using Orvat.DeveVudodad.Match3.Impl;
using Orvat.DeveVudodad.Match3.Impl.Core;
using Orvat.DeveVudodad.Match3.Impl.Core.Items;

namespace Orvat.HollinOfUsko.Match3.Impl;

/// <summary>What lies under or over everything else in a slot. It has a view of its own, and mechanics can be put beside it.</summary>
public class Match3Modifier
    : BaseSlotModifier, IModularSlotContent, INeedToBeSetup, IPostFieldInitialization, IDestroyable, ILayered, IOptionalColored, IColored,
        ISlotCoverModifier
{
    [Authored] private bool _isBlockChipImpulse = false;
    [Authored] private bool _isColorEnabled = false;
    [Authored] private bool _canGetDamageByHits = true;
    [Authored] private bool _canProvideGrass = false;
    private ItemColor _color = ItemColor.Unknown;

    public event Action<Slot, SlotContentData>? OnSetupByContentInfoFinished;

    public event Action<Slot>? OnSetupFinished;

    public event Action? OnPostFieldInitializationFinished;

    public event Action? OnHintStarted;

    /// <summary>
    /// Looked up on first use and then kept.
    /// </summary>
    public override BaseSlotContentView View => field ??= SceneObject.RequireComponent<BaseSlotContentView>();

    public override bool IsBlockChipImpulse
    {
        get => _isBlockChipImpulse;
        set => _isBlockChipImpulse = value;
    }

    public bool IsColorEnabled => _isColorEnabled;

    public override bool CanGetDamageByHits => _canGetDamageByHits;

    public bool CanProvideGrass => _canProvideGrass;

    public override bool IsDestroyableFloor => true;

    public bool IsMarkedForDestroy { get; set; }

    public int Layer { get; set; }

    public int DestroyReward => 0;

    public int DestroyLayerReward => 0;

    public float ChangeLayerDuration => M3Settings.HitSecondStageDuration;

    /// <summary>
    /// The setter goes through Repaint, so a subclass that overrides Repaint also catches plain
    /// assignments.
    /// </summary>
    public virtual ItemColor Color
    {
        get => _color;
        set => Repaint(value);
    }

    /// <summary>Without settings, a modifier has one layer and no colour.</summary>
    public override void Initialize()
    {
        // The colour field is set directly, so this reset reaches neither the view nor an
        // overridden setter.
        Layer = 1;
        _color = ItemColor.Unknown;
        base.Initialize();
    }

    public int GetLayerCount() => View.LayersCount;

    public void OnSetupByContentInfo(Slot slot, SlotContentData info)
    {
        // A missing parameter leaves the present value, such as the one layer from Initialize.
        // Both values are set before the view's setup, which receives this modifier and can read
        // them.
        if (info.TryGetParameter(LevelItemAttributes.LAYER, out var layer))
            Layer = layer.Int;
        if (info.TryGetParameter(LevelItemAttributes.COLOR, out var color))
            Color = color.ItemColor;
        View.OnSetupByContentInfo(this, slot, info);
        ShowNew();
        OnSetupByContentInfoFinished?.Invoke(slot, info);
    }

    public void OnSetup(Slot slot)
    {
        View.OnSetup(this, slot);
        ShowNew();
        OnSetupFinished?.Invoke(slot);
    }

    public virtual void PostFieldInitialize() => OnPostFieldInitializationFinished?.Invoke();

    public virtual void Repaint(ItemColor color)
    {
        // A view that isn't an IColoredView is left as it is; the colour is still kept.
        _color = color;
        (View as IColoredView)?.SetColor(color);
    }

    /// <summary>
    /// Not an iterator itself: the sound and the event come at the call, and only the view's
    /// routine is left to step through.
    /// </summary>
    public override IEnumerator StartGlitting(Action? onComplete)
    {
        SoundModule.PlaySound(_hintSound);
        OnHintStarted?.Invoke();
        return View.Glitter(onComplete);
    }

    public void OnChangeLayer(int layer)
    {
        SoundModule.PlaySound(_layerDownSound);
        View.OnChangeLayer(layer);
    }

    /// <summary>The view's animation goes on by itself.</summary>
    public virtual IEnumerator Destroying()
    {
        // Being an iterator, this runs only when the caller takes the first step, and it ends in
        // that same step without waiting for the view.
        SoundModule.PlaySound(_destroyingSound);
        View.OnViewDestroy(null);
        yield break;
    }

    public override SlotContentData GetSlotContentData(Slot fromSlot)
    {
        var data = base.GetSlotContentData(fromSlot);
        // Layer and colour are written under the same keys that OnSetupByContentInfo reads. Colour
        // comes from the property, so an override decides what is stored.
        data[LevelItemAttributes.LAYER].Int = Layer;
        data[LevelItemAttributes.COLOR].ItemColor = Color;
        return data;
    }

    private void ShowNew()
    {
        View.OnViewCreate(null);
        OverrideDestroyingEffect(View.DestroyEffect);
    }
}
