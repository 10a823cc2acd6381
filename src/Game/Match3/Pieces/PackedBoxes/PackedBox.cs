using System.Collections;
using Orvat.DeveVudodad.Match3.Impl;
using Orvat.DeveVudodad.Match3.Impl.Core;
using Orvat.DeveVudodad.Match3.Impl.Core.Items;

namespace Orvat.HollinOfUsko.Match3.Impl;

/// <summary>An obstacle on several slots that loses one of its items a hit, and is gone with the last of them.</summary>
public abstract class PackedBox : BaseBlock, ILayered, IItemGridSizeBlockerHitsInterceptor, INeedToBeSetup
{
    private readonly SlotsCover _cover;
    [Inject] private Slots _slots = null!;
    [Authored] private Int2 _gridSize = Int2.One;
    [Authored] private SlotContentSkeletalViewWithHitAffectAnimation _backgroundBox = null!;

    protected PackedBox() => _cover = new SlotsCover(this);

    /// <summary>The slot at the lower left.</summary>
    public override Slot? ParentSlot
    {
        get => base.ParentSlot;
        set
        {
            _cover.Free();
            base.ParentSlot = value;
            if (value is not null)
                _cover.Occupy(_slots, value, _gridSize);
        }
    }

    public int Layer { get; set; }

    public bool IsMarkedForDestroy { get; set; }

    public abstract float ChangeLayerDuration { get; }

    public int DestroyReward => 0;

    public int DestroyLayerReward => 0;

    public int SizeX => _gridSize.x;

    public int SizeY => _gridSize.y;

    public List<Slot> OccupiedSlots => _cover.OccupiedSlots;

    public HashSet<HitInfo> DelayedHits => _cover.DelayedHits;

    HitInfo IItemGridSizeBlockerHitsInterceptor.CurrentHit
    {
        get => _cover.HitOfSlots;
        set => _cover.HitOfSlots = value;
    }

    public override bool IsChipBound => false;

    public override bool CanBeFilledWithGravity => false;

    public override bool CanItContainChip => false;

    public override Vector3 DestroyingEffectPosition => ViewRoot!.Transform.Position;

    protected override bool IsRepeatedHitsValid => false;

    protected SlotContentSkeletalViewWithHitAffectAnimation BackgroundBox => _backgroundBox;

    /// <summary>All that the box ever held.</summary>
    protected abstract IReadOnlyList<BaseSlotContentView> Items { get; }

    public override void Initialize()
    {
        foreach (var item in Items)
            item.SceneObject.SetActive(true);
        Layer = GetLayerCount();
        base.Initialize();
    }

    public abstract int GetLayerCount();

    public abstract void OnSetupByContentInfo(Slot slot, SlotContentData info);

    public void OnSetup(Slot slot)
    {
    }

    public abstract void OnChangeLayer(int layer);

    public bool CanReserveDelayHit(HitInfo hit, Slot hitTargetSlot) => _cover.CanReserve(hit, hitTargetSlot);

    public override int FourSideDistanceTo(Int2 position) => SlotsCover.FourSideDistance(ParentSlot!.position, _gridSize, position);

    public override SlotContentData GetSlotContentData(Slot fromSlot)
    {
        var data = base.GetSlotContentData(fromSlot);
        data[LevelItemAttributes.LAYER].Int = Layer;
        return data;
    }

    public override void OnPress(Slot slot)
    {
        base.OnPress(slot);
        foreach (var view in GetShownViews())
            view.OnViewClick(null);
    }

    public override IEnumerator StartGlitting(Action? onComplete)
    {
        SoundModule.PlaySound(_hintSound);
        foreach (var view in GetShownViews())
            view.OnViewGlitting(null);
        var duration = Math.Max(_backgroundBox.GetHintAnimationDuration(), Items.Max(item => item.GetHintAnimationDuration()));
        if (duration > 0)
            yield return new WaitSeconds(duration);
        onComplete?.Invoke();
    }

    public IEnumerator Destroying()
    {
        HideView();
        SoundModule.PlaySound(_destroyingSound);
        if (M3Settings.HitSecondStageDuration > 0)
            yield return new WaitForSecondsStable(M3Settings.HitSecondStageDuration);
    }

    protected static bool IsPresent(BaseSlotContentView item) => item.SceneObject.IsActiveSelf;

    protected static void TakeOut(BaseSlotContentView item)
    {
        item.OnViewDestroy(null);
        item.SceneObject.SetActive(false, "it was taken out of its box");
    }

    /// <summary>The item is seen to be hit, everything else only shakes.</summary>
    protected void ShowHit(BaseSlotContentView? hitItem)
    {
        foreach (var view in GetShownViews())
            if (view == hitItem)
                view.OnViewHit(M3Settings.HitFirstStageDuration, null);
            else
                view.OnViewHitAffect(null);
    }

    private IEnumerable<BaseSlotContentView> GetShownViews() => Items.Where(IsPresent).Append(_backgroundBox);
}
