/*
 * Holds the layers of one cell, namely chip, blocks, content over the block and modifiers,
 * together with the flags by which other systems restrict it. Content enters through AttachContent
 * and leaves through DetachContent. The life totals, IsEmpty and IsChipOpen are worked out from
 * the layers at each read, so they follow a change at once and need no refresh. Modifiers sit in
 * one list, and searches for a generator or an ingredient holder take the first that fits.
 */
using Orvat.DeveVudodad.Match3.Impl.Core.Items;
using Orvat.DeveVudodad.Match3.Impl.Core.Items.Bombs;
using Orvat.DeveVudodad.Match3.Impl.Core.Items.Chips;

namespace Orvat.DeveVudodad.Match3.Impl.Core;

/// <summary>One cell of the field and everything in it: a chip, blocks, what lies over them, and what changes the cell itself.</summary>
public sealed partial class Slot : ILiveContent, IAnimated
{
    [Inject] private SlotHitEffectPlayer _slotHitEffectPlayer = null!;
    [Inject] private Slots _slots = null!;
    [Inject] private BoomerangsTargets _boomerangsTargets = null!;
    [Inject] private HitsToFloorContentConductorsDeterminer _hitsToFloorContentConductorsDeterminer = null!;
    public Int2 position;
    /// <summary>
    /// The order matters to FindModifier, which returns the first match.
    /// </summary>
    private readonly List<BaseSlotModifier> _modifiers = [];

    public int X => position.x;

    public int Y => position.y;

    /// <summary>The chip. Setting one takes it out of its former slot.</summary>
    public BaseChip? Chip
    {
        get => throw new NotImplementedException();
        set => throw new NotImplementedException();
    }

    /// <summary>The block on top. Setting one covers the others, setting none uncovers the next.</summary>
    public BaseBlock? Block
    {
        get => throw new NotImplementedException();
        set => throw new NotImplementedException();
    }

    /// <summary>
    /// A plain property: assigning it touches no other layer, unlike setting Chip or Block.
    /// </summary>
    public BaseSlotContent? OverBlockContent { get; set; }

    /// <summary>
    /// Null both when nothing lies over the block and when what lies there does not implement the
    /// interface.
    /// </summary>
    public IOverBlockContent? OverBlock => OverBlockContent as IOverBlockContent;

    /// <summary>
    /// A live view of the list, so a loop over it breaks if a modifier is added or removed
    /// meanwhile.
    /// </summary>
    public IReadOnlyList<BaseSlotModifier> Modifiers => _modifiers;

    public bool IsGenerator { get; private set; }

    public bool IsTeleportEnter { get; private set; }

    public bool IsTeleportExit { get; set; }

    public Teleport? ConnectedTeleport { get; set; }

    /// <summary>For tutorials.</summary>
    public bool IsBlockedForUseBooster { get; set; }

    /// <summary>A booster works on the slot.</summary>
    public bool IsMarkedForBoosterUse { get; set; }

    /// <summary>
    /// While set, the slot takes no damage, cannot match, counts as blocked for swaps by its
    /// content and does not show its chip as open.
    /// </summary>
    public bool IsUnderHiddenArea { get; set; }

    public bool AllowsMocksUnderHiddenArea { get; set; }

    /// <summary>
    /// Keeps damage away, blocks swaps by content and closes the chip, but HasMatchBlockers does
    /// not look at it.
    /// </summary>
    public bool IsUnderDestroyingLouvers { get; set; }

    public bool IsSwapping { get; set; }

    /// <summary>Not a cell to play on, only a passage for chips.</summary>
    public bool IsImaginary { get; set; }

    public bool IsHidingFallingInsideChips { get; set; }

    /// <summary>While an explosion works on the slot.</summary>
    public bool IsSwapBlocked { private get; set; }

    /// <summary>
    /// Looks at chip and block alone: a slot with only modifiers or over-block content still counts
    /// as empty.
    /// </summary>
    public bool IsEmpty => !Chip.Exists() && !Block.Exists();

    public ItemColor Color => throw new NotImplementedException();

    /// <summary>
    /// Null for an ordinary chip as well as for no chip.
    /// </summary>
    public MockColorChip? MockInitializationChip => Chip as MockColorChip;

    public bool IsIngredientResolvingAllowed => throw new NotImplementedException();

    public bool IsSpawnLocked => throw new NotImplementedException();

    public bool IsTargetOfChipSpawner => throw new NotImplementedException();

    public bool HasAnyDestroyableContent => throw new NotImplementedException();

    /// <summary>
    /// OrNone turns content that no longer exists into null, so the sum below gets 0 for it instead
    /// of reading a dead object.
    /// </summary>
    public int OverBlockLife => OverBlockContent.OrNone()?.ContentLife ?? 0;

    public int BlockLife => Block.OrNone()?.ContentLife ?? 0;

    public int ChipLife => Chip.OrNone()?.ContentLife ?? 0;

    /// <summary>
    /// The floor has no single holder; a modifier is looked up with a minimal life of 0.
    /// </summary>
    public int FloorLife => GetDestroyableFloorContent(0)?.ContentLife ?? 0;

    /// <summary>
    /// Adds up all four layers: a block of life 2 over a chip of life 1, with nothing above or on
    /// the floor, gives 0 + 2 + 1 + 0 = 3.
    /// </summary>
    public int TotalContentLife => OverBlockLife + BlockLife + ChipLife + FloorLife;

    public override void Initialize() => throw new NotImplementedException();

    public override string ToString() => $"[{X}x{Y}]";

    /// <summary>
    /// These are the only two states the slot itself offers; its contents have their own.
    /// </summary>
    public IEnumerable<string> GetAnimationNames() => [ContentAnimator.HIGHLIGHT, ContentAnimator.UNLIGHT];

    /// <summary>Files the content in its layer.</summary>
    public void AttachContent(BaseSlotContent item) => throw new NotImplementedException();

    public void DetachContent(BaseSlotContent item) => throw new NotImplementedException();

    /// <summary>For a trial: nothing else changes.</summary>
    public void SetTempChip(BaseChip? tempChip, bool isTempSwap) => throw new NotImplementedException();

    public void RemoveContentFromNestedBlockers(BaseSlotContent content) => throw new NotImplementedException();

    public void SplitAttachedContents(BaseSlotContent item) => throw new NotImplementedException();

    /// <summary>The block goes with its chip.</summary>
    public void ChangeChipBoundBlockParentSlot(BaseBlock? block, Slot to) => throw new NotImplementedException();

    /// <summary>The list is filled anew by the next call. What lies over the block is not in it.</summary>
    public List<BaseSlotContent> GetContent() => throw new NotImplementedException();

    public BaseSlotContent? GetTopContent() => throw new NotImplementedException();

    public BaseSlotModifier? GetDestroyableFloorContent(int minimalContentLife) => throw new NotImplementedException();

    public bool HasContent(BaseSlotContent? content, out BaseSlotContent? slotContent) => throw new NotImplementedException();

    public bool HasContent(Func<BaseSlotContent, bool>? predicate) => throw new NotImplementedException();

    public BaseSlotContent? GetEqualContent(BaseSlotContent content) => throw new NotImplementedException();

    public bool IsContainsContent(BaseSlotContent content) => throw new NotImplementedException();

    /// <summary>
    /// Same as HasModifier with a condition, under a second name.
    /// </summary>
    public bool CheckModifier(Func<BaseSlotModifier, bool> condition) => HasModifier(condition);

    /// <summary>
    /// The lambda is needed because List.Exists takes a Predicate, to which a Func does not
    /// convert. With no modifiers the answer is false.
    /// </summary>
    public bool HasModifier(Func<BaseSlotModifier, bool> condition) => _modifiers.Exists(modifier => condition(modifier));

    /// <summary>
    /// Compares the template each modifier came from, not the modifier itself, so any instance of
    /// that template counts.
    /// </summary>
    public bool HasModifier(SceneObject template) => _modifiers.Exists(modifier => modifier.Original == template);

    public BaseSlotModifier? FindModifier(Func<BaseSlotModifier, bool> condition) => _modifiers.Find(modifier => condition(modifier));

    /// <summary>
    /// The type test comes first, so the cast cannot lose a modifier that was found; null means
    /// none fits. T may be an interface, since only a reference type is asked for.
    /// </summary>
    public T? FindModifier<T>() where T : class => _modifiers.Find(modifier => modifier is T) as T;

    public SlotGenerator? GetGenerator() => FindModifier<SlotGenerator>();

    public bool HasIngredientHolder() => FindModifier<IngredientHolder>() is not null;

    /// <summary>
    /// Says that nothing covers the chip's place, not that a chip is there: a bare empty slot is
    /// open too.
    /// </summary>
    public bool IsChipOpen() => !IsUnderHiddenArea && !IsUnderDestroyingLouvers && !Block.Exists() && !OverBlockContent.Exists();

    /// <summary>Something in the slot keeps explosions from pushing its chip.</summary>
    public bool IsContentBlockImpulse() => throw new NotImplementedException();

    /// <summary>
    /// ConvertAll builds a new list, so the result outlives the next GetContent call, which refills
    /// the shared one. Content over the block is left out, as it is there.
    /// </summary>
    public List<SlotContentData> GetSlotContent() => GetContent().ConvertAll(content => content.GetSlotContentData(this));

    public void SetChipSpawnerInThisSlot(object chipSpawner) => throw new NotImplementedException();

    public void RemoveChipSpawnerInThisSlot() => throw new NotImplementedException();

    /// <summary>
    /// Does nothing without a chip or with one that cannot charge.
    /// </summary>
    public void PlayCharging() => (Chip as IChargeable)?.PlayCharging();

    public void StopCharging() => (Chip as IChargeable)?.StopCharging();

    public void OnPress() => throw new NotImplementedException();

    /// <summary>
    /// The top content is looked up at release, so it need not be the one that was pressed.
    /// </summary>
    public void OnUnpress(bool playSound) => GetTopContent()?.OnUnpress(playSound);

    protected override void OnKill() => throw new NotImplementedException();
}
