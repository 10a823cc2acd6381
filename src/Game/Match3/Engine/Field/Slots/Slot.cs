/*
 * Keeps the contents of one cell in layers and answers what lies on top. AttachContent sorts a
 * content by type into the chip, the blocks, the modifiers or the place over the block, and
 * DetachContent takes it out and tells listeners. One block is current; those it covers wait
 * disabled until the Block setter uncovers them. The Chip property moves a chip between slots and
 * keeps both ends of the link in step, whereas AttachContent and SetTempChip write the field
 * directly.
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
    private readonly List<BaseSlotModifier> _modifiers = [];
    private readonly List<BaseSlotContent> _contents = [];

    /// <summary>Blocks under the current one, the lowest first. They wait disabled.</summary>
    private readonly List<BaseBlock> _nestedBlocks = [];

    private BaseChip? _chip;
    private BaseChip? _previousChip;
    private BaseBlock? _block;
    private object? _chipSpawner;

    public int X => position.x;

    public int Y => position.y;

    /// <summary>The chip. Setting one takes it out of its former slot.</summary>
    public BaseChip? Chip
    {
        get => _chip.OrNone();
        set
        {
            // The old chip loses its link first. Setting the same chip again therefore works: its
            // ParentSlot is already empty when the former slot is looked up, and it is linked here
            // anew.
            _previousChip = Chip;
            if (_previousChip is not null)
                _previousChip.ParentSlot = null;
            _chip = value;
            if (value is null)
                return;
            value.SceneObject.SetParent(SceneObject);
            // Emptying the former slot runs this same setter there, which clears the chip's
            // ParentSlot. The link to this slot must come afterwards or it would be wiped at once.
            if (value.ParentSlot.OrNone() is { } formerSlot)
                formerSlot.Chip = null;
            value.ParentSlot = this;
        }
    }

    /// <summary>The block on top. Setting one covers the others, setting none uncovers the next.</summary>
    public BaseBlock? Block
    {
        get => _block.OrNone();
        set
        {
            if (value is not null && value == Block)
                return;
            if (value is not null)
                Nest(value);
            // With none set, the old block is dropped and the last one that still exists moves up.
            // With A and B waiting under C, setting none makes B current and leaves A in the list.
            _nestedBlocks.RemoveAll(block => !block.Exists());
            _block = _nestedBlocks.LastOrDefault();
            if (_block is null)
                return;
            _nestedBlocks.RemoveAt(_nestedBlocks.Count - 1);
            _block.Enabled = true;
        }
    }

    public BaseSlotContent? OverBlockContent
    {
        get => field.OrNone();
        set;
    }

    public IOverBlockContent? OverBlock => OverBlockContent as IOverBlockContent;

    public IReadOnlyList<BaseSlotModifier> Modifiers => _modifiers;

    public bool IsGenerator { get; private set; }

    public bool IsTeleportEnter => FindModifier<Teleport>() is not null;

    public bool IsTeleportExit { get; set; }

    /// <summary>The teleport that ends here. The one that begins here is a modifier.</summary>
    public Teleport? ConnectedTeleport { get; set; }

    /// <summary>For tutorials.</summary>
    public bool IsBlockedForUseBooster { get; set; }

    /// <summary>A booster works on the slot.</summary>
    public bool IsMarkedForBoosterUse { get; set; }

    public bool IsUnderHiddenArea { get; set; }

    public bool AllowsMocksUnderHiddenArea { get; set; }

    public bool IsUnderDestroyingLouvers { get; set; }

    public bool IsSwapping { get; set; }

    /// <summary>Not a cell to play on, only a passage for chips.</summary>
    public bool IsImaginary { get; set; }

    public bool IsHidingFallingInsideChips { get; set; }

    /// <summary>While an explosion works on the slot.</summary>
    public bool IsSwapBlocked { private get; set; }

    public bool IsEmpty => Chip is null && Block is null;

    /// <summary>
    /// A coloured block hides the colour of the chip beneath it. Under a block without colour the
    /// chip's colour still counts.
    /// </summary>
    public ItemColor Color =>
        Block is IColoredMatchable block ? block.Color : Chip is IColoredMatchable chip ? chip.Color : ItemColor.Unknown;

    public MockColorChip? MockInitializationChip => Chip as MockColorChip;

    public bool IsIngredientResolvingAllowed => Block is null && _ingredientResolveLockers.Count == 0;

    public bool IsSpawnLocked => _spawnLockers.Count > 0;

    public bool IsTargetOfChipSpawner => _chipSpawner.Exists();

    public bool HasAnyDestroyableContent => GetContent().Exists(content => content is IDestroyable);

    public int OverBlockLife => OverBlockContent?.ContentLife ?? 0;

    public int BlockLife => Block?.ContentLife ?? 0;

    public int ChipLife => Chip?.ContentLife ?? 0;

    public int FloorLife => GetDestroyableFloorContent(0)?.ContentLife ?? 0;

    /// <summary>
    /// Blocks waiting under the current one are not counted, nor is any floor but the first found.
    /// A block of 2 over a chip of 1 and a floor of 3 makes 6.
    /// </summary>
    public int TotalContentLife => OverBlockLife + BlockLife + ChipLife + FloorLife;

    public override void Initialize()
    {
        base.Initialize();
        SetFallingSide(Side.Bottom);
    }

    public override string ToString() => $"[{X}x{Y}]";

    public IEnumerable<string> GetAnimationNames() => [ContentAnimator.HIGHLIGHT, ContentAnimator.UNLIGHT];

    /// <summary>Files the content in its layer.</summary>
    public void AttachContent(BaseSlotContent item)
    {
        if (item is IOverBlockContent)
            OverBlockContent = item;
        switch (item)
        {
            case BaseChip chip:
                // The field is set and not the property, so neither the chip's ParentSlot nor its
                // former slot changes here.
                _chip = chip;
                BindBlockToChip();
                break;
            case BaseBlock block:
                Block = block;
                // Chip and block may arrive in either order, so binding is tried after both. It
                // looks at the block on top, which need not be the one just attached.
                BindBlockToChip();
                break;
            case BaseSlotModifier modifier when !_modifiers.Contains(modifier):
                _modifiers.Add(modifier);
                IsGenerator |= modifier is SlotGenerator;
                break;
        }
    }

    /// <summary>Blocks that others cover stay: their owners take them out by <see cref="RemoveContentFromNestedBlockers"/>.</summary>
    public void DetachContent(BaseSlotContent item)
    {
        // The leaving content may still be among the modifiers at this point and is passed over.
        // Of the rest that lie over blocks, the one attached latest takes the place, or none.
        if (item == OverBlockContent)
            OverBlockContent = _modifiers.FindLast(other => other != item && other.Exists() && other is IOverBlockContent);
        if (item == Chip)
        {
            _chip = null;
            if (Block is null)
                _lastFallBlockerDetachTime = GameTime.Scaled.Now;
        }
        else if (item == Block)
        {
            Block = null;
            if (Chip is null)
                _lastFallBlockerDetachTime = GameTime.Scaled.Now;
        }
        else if (item is BaseSlotModifier modifier)
        {
            _modifiers.Remove(modifier);
        }
        // Raised last, so listeners find the layers already updated, and raised even if the
        // content matched none of the cases above.
        Match3SceneSubmodule.InvokeSlotContentDetached(this, item);
    }

    /// <summary>For a trial: nothing else changes.</summary>
    public void SetTempChip(BaseChip? tempChip, bool isTempSwap)
    {
        // The Chip setter is passed by, so the former slot is not emptied here, and two slots can
        // hold the same chip until the caller puts them back.
        _chip = tempChip;
        tempChip?.SetTempParentSlot(this, isTempSwap);
    }

    public void RemoveContentFromNestedBlockers(BaseSlotContent content)
    {
        // A covered block was switched off by Nest and has to be switched on when it leaves. The
        // current block is not in this list and is left alone.
        if (content is BaseBlock block && _nestedBlocks.Remove(block))
            block.Enabled = true;
    }

    /// <summary>Whatever is fixed to the content, or the content to it, stands by itself again.</summary>
    public void SplitAttachedContents(BaseSlotContent item)
    {
        SplitBoth(Block, item);
        SplitBoth(Chip, item);
    }

    /// <summary>The block goes with its chip.</summary>
    public void ChangeChipBoundBlockParentSlot(BaseBlock? block, Slot to)
    {
        if (block is null)
            return;
        // Detaching first uncovers the next block here. AttachContent does not write ParentSlot,
        // so it is set by hand afterwards.
        DetachContent(block);
        to.AttachContent(block);
        block.ParentSlot = to;
    }

    /// <summary>The list is filled anew by the next call. What lies over the block is not in it.</summary>
    public List<BaseSlotContent> GetContent()
    {
        // The order is block, chip, then modifiers as they were attached, and searches return the
        // first match. Keep no reference to the list over another call on the same slot;
        // GetSlotContent makes a new one.
        _contents.Clear();
        if (Block is { } block)
            _contents.Add(block);
        if (Chip is { } chip)
            _contents.Add(chip);
        _contents.AddRange(_modifiers);
        return _contents;
    }

    /// <summary>
    /// Decides what a press reaches: nothing under a hidden area or louvers, otherwise the highest
    /// layer, with the floor last and only if it can be destroyed.
    /// </summary>
    public BaseSlotContent? GetTopContent() => IsUnderHiddenArea || IsUnderDestroyingLouvers
        ? null
        : OverBlockContent ?? Block ?? Chip ?? (BaseSlotContent?)GetDestroyableFloorContent(0);

    /// <summary>
    /// The first match in attaching order wins, not the one with the most life. With floors of 1
    /// and 3, a minimum of 0 gives the first and a minimum of 2 the second.
    /// </summary>
    public BaseSlotModifier? GetDestroyableFloorContent(int minimalContentLife)
    {
        foreach (var modifier in _modifiers)
            if (modifier.IsDestroyableFloor && modifier.ContentLife >= minimalContentLife)
                return modifier;
        return null;
    }

    /// <summary>Whether a content of the same kind is here; true when none is asked for.</summary>
    public bool HasContent(BaseSlotContent? content, out BaseSlotContent? slotContent)
    {
        slotContent = content is null ? null : GetEqualContent(content);
        return content is null || slotContent is not null;
    }

    public bool HasContent(Func<BaseSlotContent, bool>? predicate) => predicate is not null && GetContent().Exists(content => predicate(content));

    public BaseSlotContent? GetEqualContent(BaseSlotContent content) => GetContent().Find(content.EqualContent);

    /// <summary>
    /// Asks for this object, not one of its kind. The over-block case stands first, so a modifier
    /// that lies over blocks is compared with OverBlockContent alone, even while it is in the list
    /// of modifiers. A covered block gives false.
    /// </summary>
    public bool IsContainsContent(BaseSlotContent content)
    {
        switch (content)
        {
            case IOverBlockContent:
                return content == OverBlockContent;
            case BaseBlock:
                return content == Block;
            case BaseChip:
                return content == Chip;
            case BaseSlotModifier modifier:
                return _modifiers.Contains(modifier);
            default:
                Log.Exception(new InvalidOperationException($"#Slot# Unknown content type. Content: \"{content.SceneObject.Name}\""));
                return false;
        }
    }

    public bool CheckModifier(Func<BaseSlotModifier, bool> condition) => HasModifier(condition);

    public bool HasModifier(Func<BaseSlotModifier, bool> condition) => _modifiers.Exists(modifier => condition(modifier));

    public bool HasModifier(SceneObject template) => _modifiers.Exists(modifier => modifier.Original == template);

    public BaseSlotModifier? FindModifier(Func<BaseSlotModifier, bool> condition) => _modifiers.Find(modifier => condition(modifier));

    public T? FindModifier<T>() where T : class => _modifiers.Find(modifier => modifier is T) as T;

    public SlotGenerator? GetGenerator() => FindModifier<SlotGenerator>();

    public bool HasIngredientHolder() => FindModifier<IngredientHolder>() is not null;

    /// <summary>
    /// Does not ask whether there is a chip: an empty, uncovered slot is open too.
    /// </summary>
    public bool IsChipOpen() => !IsUnderHiddenArea && !IsUnderDestroyingLouvers && Block is null && OverBlockContent is null;

    /// <summary>Something in the slot keeps explosions from pushing its chip.</summary>
    public bool IsContentBlockImpulse() =>
        Block is { IsBlockChipImpulse: true } || Chip is { IsBlockChipImpulse: true } || _modifiers.Exists(modifier => modifier.IsBlockChipImpulse);

    public List<SlotContentData> GetSlotContent() => GetContent().ConvertAll(content => content.GetSlotContentData(this));

    public void SetChipSpawnerInThisSlot(object chipSpawner)
    {
        // A second spawner is reported and still takes over. Setting the same one again is no
        // conflict.
        if (_chipSpawner.Exists() && _chipSpawner != chipSpawner)
            Log.Exception(new InvalidOperationException(
                $"#Slot# Chip spawners conflict! Slot {this} already has chip spawner, but other spawner overrides it!"));
        _chipSpawner = chipSpawner;
    }

    public void RemoveChipSpawnerInThisSlot() => _chipSpawner = null;

    public void PlayCharging() => (Chip as IChargeable)?.PlayCharging();

    public void StopCharging() => (Chip as IChargeable)?.StopCharging();

    public void OnPress()
    {
        GetTopContent()?.OnPress(this);
        Match3SceneSubmodule.InvokeSlotPress(this);
    }

    public void OnUnpress(bool playSound) => GetTopContent()?.OnUnpress(playSound);

    protected override void OnKill()
    {
        base.OnKill();
        IsImaginary = IsHidingFallingInsideChips = false;
        position = Int2.Zero;
        // Goes through the property so that the chip loses its link to this slot. The setter
        // remembers it as the previous one, which is why that is cleared afterwards.
        Chip = null;
        _previousChip = null;
        // Covered blocks were switched off by Nest and would stay so after leaving the slot.
        foreach (var block in _nestedBlocks)
            if (block.Exists())
                block.Enabled = true;
        _nestedBlocks.Clear();
        _block = null;
        OverBlockContent = null;
        _modifiers.Clear();
        _chipSpawner = null;
        IsGenerator = IsTeleportExit = false;
        ConnectedTeleport = null;
        IsUnderHiddenArea = AllowsMocksUnderHiddenArea = IsUnderDestroyingLouvers = false;
        IsBlockedForUseBooster = IsMarkedForBoosterUse = false;
        IsSwapping = IsSwapBlocked = false;
        ForgetNeighbours();
        ForgetHits();
        ReleaseLockers();
    }

    private void BindBlockToChip()
    {
        if (Chip is { } chip && Block is { IsChipBound: true } block)
            block.SceneObject.SetParent(chip.SceneObject);
    }

    /// <summary>Files a block, and the current one with it, so that the last in the list is the one on top.</summary>
    private void Nest(BaseBlock added)
    {
        if (Block is { } current)
        {
            current.Enabled = false;
            _nestedBlocks.Add(current);
        }
        // The block may be waiting here already; taking it out first keeps it from being listed
        // twice.
        _nestedBlocks.Remove(added);
        added.Enabled = false;
        // Keeps the list in rising priority, with a newcomer above its equals. If 2 is on top and
        // 1 is added, no place is found, -1 + 1 gives index 0, and 2 stays on top. A second 2
        // would go to index 1 and become current.
        var place = _nestedBlocks.FindLastIndex(block => block.Exists() && block.NestingPriority <= added.NestingPriority);
        _nestedBlocks.Insert(place + 1, added);
    }

    private void SplitBoth(BaseSlotContent? own, BaseSlotContent item)
    {
        if (own is null)
            return;
        Split(own, item);
        Split(item, own);
    }

    private void Split(BaseSlotContent child, BaseSlotContent container)
    {
        // A child attached to something else keeps that link. Otherwise it returns under the
        // slot's own object and no longer moves with the container.
        if (child.AttachedToContent != container)
            return;
        child.SceneObject.SetParent(SceneObject);
        child.AttachedToContent = null;
    }
}
