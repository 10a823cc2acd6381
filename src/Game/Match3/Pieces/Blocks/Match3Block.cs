/*
 * Holds an obstacle's layers, colour and on/off state and passes what happens to it on to its
 * view. Initialize clears the state, then OnSetupByContentInfo fills it from the level's data, or
 * OnSetup prepares the view without such data; both end in ShowNew and an event.
 * GetSlotContentData writes the same three values back, so a value added to one needs the other.
 * PlayHitFirstStage only animates a hit and takes no layer itself.
 */
using System.Collections;
using Orvat.DeveVudodad.Match3.Impl;
using Orvat.DeveVudodad.Match3.Impl.Core;
using Orvat.DeveVudodad.Match3.Impl.Core.Items;
using Orvat.DeveVudodad.Sound;

namespace Orvat.HollinOfUsko.Match3.Impl;

/// <summary>An obstacle with a view of its own, which mechanics can be put beside. Hits take its layers, but not the obstacle itself.</summary>
public class Match3Block
    : BaseBlock, IModularSlotContent, INeedToBeSetup, ILayered, IOptionalColored, IColored, ICarpetFillableContent, ITurnOffAble,
        ICanBeBlockedForUseHammer
{
    [Authored] private bool _isChipBound = false;
    [Authored] private bool _canBeFilledWithGravity = false;
    [Authored] private bool _canItContainChip = false;
    [Authored] private bool _canFillSlotWithCarpet = false;
    [Authored] private bool _isColorEnabled = false;
    [Authored] private bool _canGetDamageByHits = true;
    /// <summary>
    /// Counts only while _canGetDamageByHits is false; a block that takes damage shows its hits
    /// regardless.
    /// </summary>
    [Authored] private bool _needAnimateHitsWithoutdamage = true;

    /// <summary>The hit's animation takes its own time, not that of the hit.</summary>
    [Authored] private bool _isPlayHitsWithDurationFromView = false;

    /// <summary>Seconds between the last hit and the end.</summary>
    [Authored] private float _playDestroyingDelay = 0;

    [Authored] private bool _setDestroyingEffectFromView = true;
    [Authored] private ISoundData? _turnedOffPressSound = null;
    [Authored] private ISoundData? _turnOffSound = null;
    [Authored] private ISoundData? _turnOnSound = null;
    private ItemColor _color = ItemColor.Unknown;

    public event Action<Slot, SlotContentData>? OnSetupByContentInfoFinished;

    public event Action<Slot>? OnSetupFinished;

    public event Action? OnPostFieldInitializationFinished;

    public event Action? OnHintStarted;

    /// <summary>
    /// Looked up on first use and kept, so the component must be on the scene object by then and
    /// not be exchanged later.
    /// </summary>
    public override BaseSlotContentView View => field ??= SceneObject.RequireComponent<BaseSlotContentView>();

    public virtual int Layer { get; set; }

    public bool IsTurnedOn { get; private set; } = true;

    public override bool IsChipBound => _isChipBound;

    public override bool CanBeFilledWithGravity => _canBeFilledWithGravity;

    public override bool CanItContainChip => _canItContainChip;

    public bool CanFillSlotWithCarpet => _canFillSlotWithCarpet;

    public bool IsColorEnabled => _isColorEnabled;

    public override bool CanGetDamageByHits => _canGetDamageByHits;

    public float ChangeLayerDuration => M3Settings.HitSecondStageDuration;

    public int DestroyLayerReward => 0;

    public override ISoundData? PressSound => IsTurnedOn ? base.PressSound : _turnedOffPressSound;

    public ItemColor Color
    {
        get => _color;
        // Goes through Repaint, so that the view and overriding classes see the change; setting
        // the field alone would leave the old colour on screen.
        set => Repaint(value);
    }

    protected override bool IsDelayDestroying => _playDestroyingDelay > 0;

    /// <summary>Without settings, a block has no layers, so that hits pass it by.</summary>
    public override void Initialize()
    {
        Layer = 0;
        IsTurnedOn = true;
        _color = ItemColor.Unknown;
        base.Initialize();
    }

    public int GetLayerCount() => View.LayersCount;

    public virtual void OnSetupByContentInfo(Slot slot, SlotContentData info)
    {
        // Data without a layer means 1, unlike the 0 of Initialize, so that such a block can be
        // hit.
        Layer = info.TryGetParameter(LevelItemAttributes.LAYER, out var layer) ? layer.Int : 1;
        IsTurnedOn = !info.TryGetParameter(LevelItemAttributes.ACTIVE, out var active) || active.Bool;
        Repaint(info.TryGetParameter(LevelItemAttributes.COLOR, out var color) ? color.ItemColor : ItemColor.Unknown);
        // The view comes after the three values, since it is handed this block and may read them.
        View.OnSetupByContentInfo(this, slot, info);
        ShowNew();
        OnSetupByContentInfoFinished?.Invoke(slot, info);
    }

    public virtual void OnSetup(Slot slot)
    {
        View.OnSetup(this, slot);
        ShowNew();
        OnSetupFinished?.Invoke(slot);
    }

    public override void PostFieldInitialize()
    {
        base.PostFieldInitialize();
        OnPostFieldInitializationFinished?.Invoke();
    }

    public virtual void Repaint(ItemColor color)
    {
        // Views that are not an IColoredView keep their look; the block remembers the colour all
        // the same.
        _color = color;
        (View as IColoredView)?.SetColor(color);
    }

    public virtual bool IsBlockedForUseHammer(Slot slot) => !IsTurnedOn;

    public void TurnOff()
    {
        // Set before the notice goes out, so that listeners who ask find the block off already.
        // The block must be in a slot.
        IsTurnedOn = false;
        Match3SceneSubmodule.InvokeContentTurnOff(ParentSlot!, this);
        SoundModule.PlaySound(_turnOffSound);
        View.OnViewTurnOff();
    }

    public void TurnOn()
    {
        IsTurnedOn = true;
        Match3SceneSubmodule.InvokeContentTurnOn(this);
        SoundModule.PlaySound(_turnOnSound);
        View.OnViewTurnOn();
    }

    public override IEnumerator StartGlitting(Action? onComplete)
    {
        OnHintStarted?.Invoke();
        SoundModule.PlaySound(_hintSound);
        return View.Glitter(onComplete);
    }

    public virtual void OnChangeLayer(int layer)
    {
        SoundModule.PlaySound(_layerDownSound);
        View.OnChangeLayer(layer);
    }

    public override SlotContentData GetSlotContentData(Slot fromSlot)
    {
        var data = base.GetSlotContentData(fromSlot);
        // The present layer, not the one from setup: a block that began with 3 and is down to 2 is
        // written as 2.
        data[LevelItemAttributes.LAYER].Int = Layer;
        data[LevelItemAttributes.COLOR].ItemColor = _color;
        data[LevelItemAttributes.ACTIVE].Bool = IsTurnedOn;
        return data;
    }

    protected override void PlayHitFirstStage(HitInfo hit, Slot slot)
    {
        if (!CanGetDamageByHits && !_needAnimateHitsWithoutdamage)
            return;
        if (_isPlayHitsWithDurationFromView)
            View.OnViewHit(null);
        else
            View.OnViewHit(M3Settings.HitFirstStageDuration, null);
    }

    protected override IEnumerator DelayDestroyingRoutine(double startDelayTime)
    {
        // Measured in scaled time, so the wait stretches when the game slows. With a start of 10
        // and a delay of 0.5, it goes on through 10.5 and ends with the first frame after.
        while (GameTime.Scaled.Now <= startDelayTime + _playDestroyingDelay)
            yield return null;
    }

    private void ShowNew()
    {
        // Called after the view's setup, so DestroyEffect is read from a view that has already
        // been given its content.
        View.OnViewCreate(null);
        if (_setDestroyingEffectFromView)
            OverrideDestroyingEffect(View.DestroyEffect);
    }
}
