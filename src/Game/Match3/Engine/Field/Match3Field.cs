/*
 * Builds the playing field of a level as a coroutine, fills its slots with contents during play,
 * and tears it down again. CreateField must have started before anything that uses the root,
 * because Root throws while SceneFolder is null. Contents enter slots along two paths: Add
 * announces replacement and arrival to the scene submodule, while the CreateNewContent methods
 * leave announcements to their callers. RemoveField undoes the build at any stage, and both the
 * end of a session and Dispose lead to it. Positions and cells are converted relative to the root,
 * so they follow the field when it is hidden.
 */
using System.Collections;
using Orvat.DeveVudodad.Match3.Impl.Core;
using Orvat.DeveVudodad.Match3.Impl.Core.Items;
using Orvat.DeveVudodad.Match3.Impl.Core.Items.Chips;

namespace Orvat.DeveVudodad.Match3.Impl;

/// <summary>The field of the running level: where its slots lie and what is put into them. It is built from the level's design.</summary>
public sealed partial class Match3Field : IDisposable
{
    /// <summary>
    /// Hiding moves the root 999 units up instead of deactivating it, so the objects on the field
    /// stay active.
    /// </summary>
    private static readonly Vector3 HiddenPosition = new(0, 999, 0);

    private readonly IInstantiator _instantiator;
    private readonly BaseMatch3SceneSubmodule _match3SceneSubmodule;
    private readonly IMatch3SessionInfoModule _sessionInfoModule;
    private readonly Content _content;
    private readonly IMatch3ResourcesProvider _match3ResourcesProvider;
    private readonly Slots _slots;
    private readonly IMatch3Module _match3Module;
    private readonly IFallingTargetSlotProvider _fallingTargetSlotProvider;

    public Match3Field(
        IInstantiator instantiator,
        BaseMatch3SceneSubmodule match3SceneSubmodule,
        IMatch3SessionInfoModule sessionInfoModule,
        Content content,
        IMatch3ResourcesProvider match3ResourcesProvider,
        Slots slots,
        IMatch3Module match3Module,
        IFallingTargetSlotProvider fallingTargetSlotProvider)
    {
        _instantiator = instantiator;
        _match3SceneSubmodule = match3SceneSubmodule;
        _sessionInfoModule = sessionInfoModule;
        _content = content;
        _match3ResourcesProvider = match3ResourcesProvider;
        _slots = slots;
        _match3Module = match3Module;
        _fallingTargetSlotProvider = fallingTargetSlotProvider;
        // Dispose takes this handler off again; until then the module's event keeps a reference to
        // this field.
        _match3Module.OnSessionDestroy += OnSessionEnd;
    }

    /// <summary>The root of everything on the field.</summary>
    public Transform? SceneFolder { get; private set; }

    /// <summary>The field is complete and not removed yet.</summary>
    public bool IsFieldGenerated { get; private set; }

    /// <summary>All contents are being killed, so nobody should replace them.</summary>
    public bool IsBeingRemoved { get; private set; }

    /// <summary>
    /// True from just before the slots are set up until RemoveField is nearly done. RemoveField
    /// uses it as its guard, so a half-built field can be removed and a second removal does
    /// nothing.
    /// </summary>
    public bool IsSetupContentAvailable { get; private set; }

    /// <summary>
    /// Null when there is no current session, so callers have to allow for that.
    /// </summary>
    public LevelDesign? Design => _sessionInfoModule.CurrentSessionInfo?.Design;

    private float SlotSize => _match3SceneSubmodule.M3Settings.SlotSize;

    /// <summary>
    /// Turns a missing field into a clear exception for showing, hiding and position conversion,
    /// before CreateField and after RemoveField alike.
    /// </summary>
    private Transform Root => SceneFolder ?? throw new InvalidOperationException("There is no field");

    /// <summary>Builds the field over some frames; it stands far off until it is shown, if wanted.</summary>
    public IEnumerator CreateField(bool isHided)
    {
        var design = Design ?? throw new InvalidOperationException("There is no level to build a field for");
        SceneFolder = _instantiator.Create(SceneObject.CreateDormant("SceneFolder")).Transform;
        SceneFolder.Reset();
        // Stays inactive through the frames of the build and is activated near the end, so
        // unfinished slots are not seen.
        SceneFolder.SceneObject.SetActive(false, "the field is being built");
        if (design.GeneratorPatternsLength == 0)
        {
            Log.Error("No generator patterns found in level");
            // The default pattern goes into the design itself, so the setup steps below find at
            // least one pattern there.
            design.AddGeneratorPattern(GeneratorPatternsList.GetDefault(_match3ResourcesProvider.DefaultPatternContent));
        }
        // Sorts the design's own list in place, so the steps that follow meet the slots in order
        // of position rather than in the order of the level data.
        design.slots.Sort((a, b) => a.position.CompareTo(b.position));
        IsSetupContentAvailable = true;
        SetupSlots();
        SetupHiddenAreas();
        yield return SetupSlotRenderer();
        // The rule has the field built while it is still being made itself.
        yield return new WaitUntil(() => _sessionInfoModule.CurrentSessionInfo?.rule is not null);

        _slots.ResetAlignmentSlotsDictionaries();
        AssignMockChipToNecessarySlots();
        // The pass above runs in any case; more follow while NeedInit holds, and FurtherMockPasses
        // caps them so that a level which cannot settle does not loop forever.
        for (var pass = 0; pass < FurtherMockPasses && NeedInit; pass++)
            AssignMockChipToNecessarySlots();
        SetupPresetsForSlotContents(out var presetsSlots);
        SetupExtensions();
        PostFieldSetup();
        TellOfUnreachableSlots();
        TellOfSlotsWithSeveralSources();
        // Needs the finished contents and the preset slots gathered above. The wait for the rule
        // is what makes the null-forgiving access hold here.
        _sessionInfoModule.CurrentSessionInfo!.rule!.ShuffleChipsForMoveWithRepaintIfThereAreNoAnyMoves(presetsSlots);
        // Moved away before activation, so a field meant to be hidden does not show up in its
        // place first.
        if (isHided)
            HideField();
        SceneFolder.SceneObject.SetActive(true);
        // Set before the event, so listeners already see a generated field.
        IsFieldGenerated = true;
        _match3SceneSubmodule.InvokeFieldCreated();
    }

    public void ShowField() => Root.LocalPosition = Vector3.Zero;

    public void HideField() => Root.LocalPosition = HiddenPosition;

    /// <summary>Also ends a field that is still being built.</summary>
    public void RemoveField()
    {
        if (!IsSetupContentAvailable)
            return;
        // The flag spans the killing alone. ChipsScatterer reads it to avoid putting placeholders
        // into slots whose contents are being cleared.
        IsBeingRemoved = true;
        ILiveContent.KillEverything();
        IsBeingRemoved = false;
        if (SceneFolder.Exists())
            SceneFolder.SceneObject.Destroy();
        SceneFolder = null;
        _match3SceneSubmodule.InvokeRemoveField();
        IsFieldGenerated = false;
        IsSetupContentAvailable = false;
        // Comes last: the contents are dead and the listeners have been told before the slots are
        // released.
        _slots.ReleaseAll();
    }

    public void Dispose()
    {
        _match3Module.OnSessionDestroy -= OnSessionEnd;
        RemoveField();
    }

    public void OnSessionEnd(ILevelSession? levelSession) => RemoveField();

    /// <summary>
    /// Returns null when there is no slot at the coordinate, and then nothing is created.
    /// </summary>
    public BaseSlotContent? Add(BaseSlotContent reference, Int2 slotCoord, ItemColor color = ItemColor.Unknown) =>
        _slots.TryGetSlot(slotCoord, out var slot) ? Add(reference, slot, color) : null;

    /// <summary>Replaces a content of the same kind and tells the scene. Without a colour, the new one takes over the old one's.</summary>
    public T Add<T>(
        T reference, Slot slot, ItemColor color, bool needConsiderOldDestroy = false, List<LevelParameter>? parameters = null) where T : BaseSlotContent
    {
        // Has to be read before CreateNewContent, which attaches the new content to the slot and
        // could leave the old one out of reach.
        var old = GetCurrentChipOrBlockSameTypeContent(slot, reference);
        var paint = color == ItemColor.Unknown && old?.Colored is { } colored ? colored.Color : color;
        var added = CreateNewContent(reference, slot, Vector3.Zero, paint);
        if (old is not null)
        {
            if (needConsiderOldDestroy)
                _match3SceneSubmodule.InvokeSlotContentDestroyedEffectStarted(old, HitInfo.Empty);
            // Listeners get the old content before it is killed.
            _match3SceneSubmodule.InvokeContentReplaced(old);
            old.Kill();
        }
        // Receives the colour as asked for, not the inherited one. Replacing a red chip with
        // Unknown paints the new one red, yet still runs the plain setup, because SetupContent
        // sees Unknown.
        SetupContent(added, slot, parameters, color);
        slot.AttachContent(added);
        _match3SceneSubmodule.InvokeContentAddedToField(added, slot);
        return added;
    }

    public BaseSlotContent? AddToRandomSlot(BaseSlotContent reference, ItemColor color = ItemColor.Unknown) =>
        _slots.GetRandomSlotForSpawn(reference) is { } slot ? Add(reference, slot, color) : null;

    /// <summary>Replaces nothing and tells nobody. A chip appears where the slot's chip is.</summary>
    public T CreateNewContent<T>(T reference, Slot slot, Vector3 positionOffset, ItemColor color) where T : BaseSlotContent
    {
        var created = _content.Emit(reference);
        created.Colored?.Repaint(color);
        // Worked out before attaching, while slot.Chip is still the earlier chip. In that case
        // positionOffset is ignored.
        var position = reference is BaseChip && slot.Chip.Exists()
            ? slot.Chip.Transform.Position
            : slot.Transform.Position + positionOffset;
        slot.AttachContent(created);
        created.SceneObject.SetParent(slot.SceneObject);
        // A world position, so it is set after the parent has changed.
        created.Transform.Position = position;
        created.ParentSlot = slot;
        slot.RemoveChipSpawnerInThisSlot();
        return created;
    }

    /// <summary>Replaces a content of the same kind, tells nobody, and sets the new one up as a level file would.</summary>
    public T CreateNewContentWithCustomSetupParameters<T>(
        T reference, Slot slot, List<LevelParameter>? parameters, Vector3 positionOffset) where T : BaseSlotContent
    {
        // Kills first and looks for a chip to stand on afterwards, so a new block takes the place
        // of the slot's chip. Without a chip, the offset counts from the slot.
        GetCurrentChipOrBlockSameTypeContent(slot, reference)?.Kill();
        var created = _content.Emit(reference);
        created.SceneObject.SetParent(slot.SceneObject);
        if (slot.Chip.Exists())
            created.Transform.Position = slot.Chip.Transform.Position;
        else
            created.Transform.LocalPosition = positionOffset;
        created.ParentSlot = slot;
        slot.AttachContent(created);
        (created as INeedToBeSetup)?.OnSetupByContentInfo(slot, CreateSetupData(created, parameters ?? []));
        return created;
    }

    public T CreateNewContentWithCustomSetupParameters<T>(
        T reference, Slot slot, LevelParameter spawnParameter, Vector3 positionOffset) where T : BaseSlotContent =>
        CreateNewContentWithCustomSetupParameters(reference, slot, [spawnParameter], positionOffset);

    /// <summary>
    /// Given parameters win. Without them, Unknown leads to the plain setup, and a definite colour
    /// to no setup call, since CreateNewContent has already painted the content.
    /// </summary>
    public void SetupContent(BaseSlotContent content, Slot slot, List<LevelParameter>? parameters, ItemColor color)
    {
        if (content is not INeedToBeSetup needy)
            return;
        if (parameters is not null)
            needy.OnSetupByContentInfo(slot, CreateSetupData(content, parameters));
        else if (color == ItemColor.Unknown)
            needy.OnSetup(slot);
    }

    /// <summary>
    /// Yields null for contents that are neither chip nor block, so adding such a content replaces
    /// nothing.
    /// </summary>
    public BaseSlotContent? GetCurrentChipOrBlockSameTypeContent(Slot slot, BaseSlotContent reference) => reference switch
    {
        BaseChip => slot.Chip.OrNone(),
        BaseBlock => slot.Block.OrNone(),
        _ => null,
    };

    /// <summary>The middle of a cell, seen from the root. Each cell has a depth of its own.</summary>
    public Vector3 GetPositionByCoord(Int2 coord) =>
        new Vector3(coord.x + 0.5f, coord.y + 0.5f, (coord.x - 10 * coord.y) * -0.001f) * SlotSize;

    public Int2 GetSlotCoordsByPosition(Vector3 position)
    {
        var offset = (position - Root.Position) / SlotSize;
        return new Int2(ToCell(offset.X), ToCell(offset.Y));

        // The cast cuts towards zero, so 2.7 becomes 2, while -0.3 would become 0 and is moved to
        // -1. Without that step, points just outside the field would count as its first row or
        // column.
        static int ToCell(float distance) => (int)distance - (distance < 0 ? 1 : 0);
    }

    public Slot? GetSlotByPosition(Vector3 point) => _slots[GetSlotCoordsByPosition(point)];

    /// <summary>
    /// For 8 by 10 cells of size 1 this is the root plus (4, 5, 0). Without a design it is the root
    /// itself.
    /// </summary>
    public Vector3 GetFieldCenterPosition() =>
        Root.Position + new Vector3(Design?.Width ?? 0, Design?.Height ?? 0, 0) * SlotSize / 2;

    private static SlotContentData CreateSetupData(BaseSlotContent content, List<LevelParameter> parameters) =>
        new(content.SceneObject.Name, SlotContentData.Type.Chip, parameters);
}
