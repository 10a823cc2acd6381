/*
 * Builds the field from Design in steps that share _slots and two lists. SetupSlots creates the
 * slots, places at once what steers falling and puts the rest into _waitedContent. Placeholders
 * are then added by AssignMockChipToNecessarySlots and AddMock, and SetupPresetsForSlotContents
 * turns them into designed contents or colours. Whatever needs a last step gathers in
 * _postFieldInitializables until PostFieldSetup. SetupSlots clears both lists, so it has to come
 * before the steps that fill or read them.
 */
using System.Collections;
using System.Diagnostics.CodeAnalysis;
using Orvat.DeveVudodad.Match3.Impl.Core;
using Orvat.DeveVudodad.Match3.Impl.Core.Items;
using Orvat.DeveVudodad.Match3.Impl.Core.Items.Chips;

namespace Orvat.DeveVudodad.Match3.Impl;

/// <summary>
/// The steps by which a field is built: slots and what steers falling, then placeholders wherever chips could fall to,
/// then the designed contents in their stead, and last a colour for every placeholder that is left.
/// </summary>
public sealed partial class Match3Field
{
    private const int FurtherMockPasses = 20;
    private static readonly Side[] SidesAbove = [Side.Top, Side.TopRight, Side.TopLeft];
    private static readonly Side[] SidesBelow = [Side.Bottom, Side.BottomLeft, Side.BottomRight];

    /// <summary>Contents that are created once the placeholders stand.</summary>
    private readonly List<FieldInitializationSpawnParameter> _waitedContent = [];

    /// <summary>
    /// Filled by SetupSlots, SetupHiddenAreas and SetupMocksForPresets; PostFieldSetup runs the
    /// entries in the order in which they were added.
    /// </summary>
    private readonly List<IPostFieldInitialization> _postFieldInitializables = [];

    /// <summary>Spares fields that follow each other quickly the frame in which the ground is first drawn.</summary>
    public DelayedAccess Access { get; } = new(0.05f);

    /// <summary>The ground of the place where levels are played; none for the usual one.</summary>
    public ILiveContent? Ground { get; set; }

    /// <summary>
    /// SetupSlotRenderer casts the result to ISlotRenderer, so a Ground that is set has to
    /// implement it too.
    /// </summary>
    public ILiveContent SlotRenderer =>
        Ground ?? _content.GetTemplate<ILiveContent>(template => template is ISlotRenderer) ?? throw Missing("SlotRenderer");

    /// <summary>A placeholder could still fall into an empty slot.</summary>
    public bool NeedInit => _slots.All.Exists(slot =>
        slot.MockInitializationChip.Exists()
        && AllowsMocks(slot)
        && !slot.Block.Exists()
        && Array.Exists(SidesBelow, side =>
            _fallingTargetSlotProvider.CanFallToSide(slot, side, out var target) && CanInitMockToSlot(target)));

    /// <summary>
    /// Only creates and places the slot; SetupSlots registers it through InitializeAll. The
    /// position is set after the parent because it is local to Root.
    /// </summary>
    public Slot CreateNewEmptySlot(Slot template, SlotSettings settings)
    {
        var slot = _content.Emit(template);
        slot.SceneObject.Name = $"Slot_{settings.position.x}x{settings.position.y}";
        slot.SceneObject.SetParent(Root.SceneObject, ParentMode.KeepLocal);
        slot.Transform.LocalPosition = GetPositionByCoord(settings.position);
        slot.position = settings.position;
        return slot;
    }

    public void SetupSlots()
    {
        var template = _content.GetTemplate<Slot>() ?? throw Missing("Slot");
        var design = Design!;
        // The slots have to be registered first, since the loop below looks them up by position.
        _slots.InitializeAll(design.slots.ConvertAll(settings => CreateNewEmptySlot(template, settings)), design.fieldSize);
        _waitedContent.Clear();
        _postFieldInitializables.Clear();

        // Keeps an unknown name from being logged again for each slot that uses it.
        var unknownNames = new HashSet<string>();
        foreach (var settings in design.slots)
        {
            foreach (var data in settings.content)
            {
                if (_content.GetTemplate<BaseSlotContent>(data.name) is { } content)
                    PlaceOrWait(content, _slots[settings.position]!, data);
                else if (unknownNames.Add(data.name))
                    Log.Error($"The level has the unknown content '{data.name}', which is left out");
            }
        }
        // Has to come after the loop, because PlaceOrWait creates the generators there.
        if (SlotGenerator.All.Count == 0)
            Log.Error("The level has no generator, so its slots stay empty once they are cleared");
    }

    public void SetupHiddenAreas()
    {
        foreach (var data in Design!.hiddenAreas)
        {
            // A missing or unknown name falls back to the usual curtain; building fails only if
            // that has no template either.
            var template = _content.GetTemplate<BaseHiddenArea>(data.Name ?? "")
                ?? _content.GetTemplate<BaseHiddenArea>(_match3ResourcesProvider.CurtainName)
                ?? throw Missing("Curtain");
            var area = _content.Emit(template);
            area.SceneObject.SetParent(Root.SceneObject);
            area.Setup(data);
            _postFieldInitializables.Add(area);
        }
    }

    /// <summary>
    /// As an iterator it does nothing until it is advanced. The ground is complete before the
    /// yield, which only gives it a frame if Access grants one.
    /// </summary>
    public IEnumerator SetupSlotRenderer()
    {
        var template = SlotRenderer;
        var renderer = _content.Emit(template);
        renderer.SceneObject.SetParent(Root.SceneObject);
        renderer.Transform.Reset();
        // Reset has cleared the transform, so the place is taken from the template again.
        // Imaginary slots get no ground.
        renderer.Transform.LocalPosition = template.Transform.Position;
        ((ISlotRenderer)renderer).Build(_slots.All.FindAll(slot => !slot.IsImaginary).ConvertAll(slot => slot.position));
        if (Access.GetAccess())
            yield return null;
    }

    /// <summary>Carries placeholders down from the generators, straight and aside, as chips would fall.</summary>
    public void AssignMockChipToNecessarySlots()
    {
        // A slot without a generator is filled only if a neighbour above already holds a
        // placeholder, so the result depends on this list having upper slots before lower ones.
        foreach (var slot in _slots.TopAlignmentSlots)
            if (CanHoldMock(slot) && (slot.GetGenerator() is not null || Array.Exists(SidesAbove, side => CanMockComeFrom(slot, side))))
                AddMock(slot);
    }

    /// <summary>Puts a placeholder into the slot, and into those that its teleport leads to.</summary>
    public void AddMock(Slot slotContainer)
    {
        // The first slot is not checked, so the caller has to know that it can hold a placeholder.
        // Exits are checked, and one that already has a placeholder ends the chain, which also
        // stops teleports that lead in a circle.
        var next = slotContainer;
        do
        {
            Add<BaseSlotContent>(_match3ResourcesProvider.MockColorChip, next, ItemColor.Unknown);
            next = next.IsTeleportEnter ? next.FindModifier<Teleport>()?.Exit : null;
        }
        while (next.Exists() && AllowsMocks(next) && !next.Block.Exists() && !next.MockInitializationChip.Exists());
    }

    /// <summary>
    /// Null answers false. NeedInit asks this about the target of a fall, so imaginary slots and
    /// those that already have a placeholder don't count as empty there.
    /// </summary>
    public bool CanInitMockToSlot([NotNullWhen(true)] Slot? slotContainer) =>
        slotContainer.Exists()
        && AllowsMocks(slotContainer)
        && !slotContainer.Block.Exists()
        && !slotContainer.IsImaginary
        && !slotContainer.MockInitializationChip.Exists();

    /// <summary>Answers the slots whose contents the design decides.</summary>
    public void SetupPresetsForSlotContents(out List<Slot> presetsSlots)
    {
        // The order matters: designed blocks and chips first remove the placeholders in their
        // slots, designed colours then change some of the others, and random colours go last
        // because they take all that are left.
        presetsSlots = SetupMocksForPresets();
        SetupColorChipForPresets();
        RandomizeColorsForMockChips();
    }

    public List<Slot> SetupMocksForPresets()
    {
        var presets = new List<Slot>();
        // All these placeholders are killed before the second loop creates anything. Contents that
        // are neither block nor chip leave the placeholder alone, and a slot with both a waiting
        // block and a waiting chip is listed twice.
        foreach (var waited in _waitedContent)
        {
            if (waited.SlotContent is not (BaseBlock or BaseChip))
                continue;
            var slot = _slots[waited.Position]!;
            slot.MockInitializationChip.OrNone()?.Kill();
            presets.Add(slot);
        }
        foreach (var waited in _waitedContent)
        {
            // Creates everything that waited, also the contents that the first loop passed over.
            var created = CreateNewContentWithCustomSetupParameters(
                waited.SlotContent, _slots[waited.Position]!, waited.Data.parameters, Vector3.Zero);
            if (created is IPostFieldInitialization initializable)
                _postFieldInitializables.Add(initializable);
        }
        return presets;
    }

    public void SetupColorChipForPresets()
    {
        // Works only where a placeholder is still there; names that aren't those of a colour chip
        // are passed over.
        foreach (var settings in Design!.slots)
            foreach (var data in settings.content)
                if (_slots.GetMockFromSlot(settings.position) is { } mock && _content.GetTemplate<ColorChip>(data.name) is { } template)
                    mock.ChangeToColorChip(template, data.parameters);
    }

    public void RandomizeColorsForMockChips()
    {
        // Without a colour chip template the placeholders stay as they are.
        if (_content.GetTemplate<ColorChip>() is not { } template)
            return;
        foreach (var slot in _slots.All)
            slot.MockInitializationChip.OrNone()?.ChangeToRandomColorChip(template);
    }

    /// <summary>Draws by weight among the default chips that the level's generators make.</summary>
    public bool TryGetWeightedRandomChipParametersFromCurrentLevelGenerationPattern(
        [NotNullWhen(true)] out List<LevelParameter>? chipSpawnParameters)
    {
        chipSpawnParameters = null;
        // Takes the first set of patterns; a missing design and a missing or empty list all end
        // here.
        if (Design?.GeneratorPatterns is not [var patterns, ..])
            return false;
        var chipName = _match3ResourcesProvider.DefaultChip.SceneObject.Name;
        var items = patterns.MainPattern.PatternItemsParameters.FindAll(item => item.ChipName == chipName);
        var rest = Randomness.Game.Next(items.Sum(item => item.Weight));
        // Taking off the weights one by one turns the drawn number into an item: with weights 2, 3
        // and 5 and a draw of 4, the first leaves 2, which is below 3, so the second is chosen.
        foreach (var item in items)
        {
            if (rest < item.Weight)
            {
                // True promises a list, so an item without parameters gives an empty one.
                chipSpawnParameters = item.SpawnParameters ?? [];
                return true;
            }
            rest -= item.Weight;
        }
        // Reached when there is no weight to draw from, as when the pattern lacks the default
        // chip.
        return false;
    }

    public void SetupExtensions()
    {
        foreach (var info in Design!.extensions)
        {
            if (_content.GetTemplate<BaseLevelExtension>(info.prefabName) is not { } template)
            {
                Log.Error($"The level has the unknown extension '{info.prefabName}', which is left out");
                continue;
            }
            var extension = _content.Emit(template);
            extension.SceneObject.SetParent(Root.SceneObject);
            // Set before Setup, so that the extension can already read it there.
            extension.info = info;
            extension.Setup(info);
        }
    }

    public void PostFieldSetup() => _postFieldInitializables.ForEach(initializable => initializable.PostFieldInitialize());

    /// <summary>Holes and walls may shut slots off, whatever the player clears.</summary>
    private void TellOfUnreachableSlots()
    {
        // The walk starts at the generators' slots and spreads along teleports and falling
        // directions. A slot is marked as reached when it is queued, so it is visited once and
        // circles end.
        var reached = SlotGenerator.All.Select(generator => generator.ParentSlot!).ToHashSet();
        // Without generators all slots would be reported, and SetupSlots already logs that case.
        if (reached.Count == 0)
            return;
        var open = new Queue<Slot>(reached);
        while (open.TryDequeue(out var slot))
        {
            // The exit is followed without asking for walls, which only shut the falling
            // directions below.
            Visit(slot.FindModifier<Teleport>()?.Exit);
            foreach (var (side, next) in slot.falling)
                if (!slot.IsMovementBlockedFromSide(side))
                    Visit(next);
        }
        var unreached = _slots.All.FindAll(slot => !slot.IsImaginary && !reached.Contains(slot));
        if (unreached.Count > 0)
            Log.Error($"Nothing falls into {string.Join(", ", unreached.Select(slot => slot.position))}: a hole or a wall is in the way");

        void Visit(Slot? next)
        {
            if (next.Exists() && reached.Add(next))
                open.Enqueue(next);
        }
    }

    /// <summary>Chips then wait for each other, and it is chance which of them come.</summary>
    private void TellOfSlotsWithSeveralSources()
    {
        // OfType drops the nulls of slots that have no teleport or whose teleport has no exit.
        var exits = _slots.All.Select(slot => slot.FindModifier<Teleport>()?.Exit).OfType<Slot>();
        // An exit that is a generator itself already has two sources with a single teleport; any
        // other needs two teleports to be reported.
        foreach (var (exit, teleports) in exits.CountBy(exit => exit))
            if (teleports > 1 || exit.IsGenerator)
                Log.Error($"More than one teleport or generator fills {exit.position}");
    }

    private static InvalidOperationException Missing(string what) => new($"{what} prefab is missing");

    private static bool AllowsMocks(Slot slot) => !slot.IsUnderHiddenArea || slot.AllowsMocksUnderHiddenArea;

    /// <summary>
    /// Something over the block keeps a placeholder out only if it blocks falling.
    /// </summary>
    private static bool CanHoldMock(Slot slot) =>
        AllowsMocks(slot) && !slot.Block.Exists() && !(slot.OverBlockContent.Exists() && slot.OverBlock is { IsFallingBlocker: true });

    /// <summary>
    /// The wall is asked of the slot above, so the side has to be mirrored: what is the top from
    /// here is the bottom from there.
    /// </summary>
    private static bool CanMockComeFrom(Slot slot, Side side) =>
        slot[side].OrNone() is { } above
        && CanHoldMock(above)
        && above.MockInitializationChip.Exists()
        && !above.IsMovementBlockedFromSide(SideUtils.Mirror(side));

    /// <summary>What decides where chips can fall has to stand before the placeholders.</summary>
    private void PlaceOrWait(BaseSlotContent template, Slot slot, SlotContentData data)
    {
        // A hider only gets the slot and its data; it skips Setup and both lists.
        if (template is SlotHider)
        {
            ((SlotHider)_content.Emit(template)).OnSetupByContentInfo(slot, data);
            return;
        }
        // The first case that fits decides: an over-block goes by IsFallingBlocker even if it is
        // also a BaseBlock. Contents that don't steer falling wait until SetupMocksForPresets.
        var isFirst = template switch
        {
            SlotGenerator or Teleport => true,
            IOverBlockContent overBlock => overBlock.IsFallingBlocker,
            BaseBlock block => !block.CanBeFilledWithGravity,
            _ => false,
        };
        if (!isFirst)
        {
            _waitedContent.Add(new FieldInitializationSpawnParameter(slot.position, template, data));
            return;
        }
        var content = _content.Emit(template);
        // Ties the content to its slot before the level's data are applied to it.
        content.Setup(slot);
        if (content is IPostFieldInitialization initializable)
            _postFieldInitializables.Add(initializable);
        (content as INeedToBeSetup)?.OnSetupByContentInfo(slot, data);
    }
}
