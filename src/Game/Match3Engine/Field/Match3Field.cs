/*
 * Brings together the life of a level's field: creating, showing, hiding and removing it, and
 * adding contents to its slots. The level design is read from the current session, the slots live
 * in the shared Slots object, and falling is left to IFallingTargetSlotProvider. The two state
 * flags can be read from outside but set just in here. Contents can be added by coordinate, by
 * slot or to a random slot, and lower-level creation methods take setup parameters as a list or as
 * a single value.
 */
using System.Collections;
using System.Diagnostics.CodeAnalysis;
using Orvat.DeveVudodad.Match3.Impl.Core;
using Orvat.DeveVudodad.Match3.Impl.Core.Items;

namespace Orvat.DeveVudodad.Match3.Impl;

/// <summary>Builds the field of a level from its design and puts contents into its slots.</summary>
public sealed class Match3Field(
    IInstantiator instantiator,
    BaseMatch3SceneSubmodule match3SceneSubmodule,
    IMatch3SessionInfoModule sessionInfoModule,
    Content content,
    IMatch3ResourcesProvider match3ResourcesProvider,
    Slots slots,
    IMatch3Module match3Module,
    IFallingTargetSlotProvider fallingTargetSlotProvider) : IDisposable
{
    /// <summary>The root of everything on the field.</summary>
    public Transform? SceneFolder { get; private set; }

    /// <summary>The field is complete and not removed yet.</summary>
    public bool IsFieldGenerated { get; private set; }

    public bool IsSetupContentAvailable { get; private set; }

    public DelayedAccess Access => throw new NotImplementedException();

    public IReadOnlyDictionary<string, BaseSlotContent> CachedContent => throw new NotImplementedException();

    public IReadOnlyDictionary<string, BaseHiddenArea> CachedHiddenAreas => throw new NotImplementedException();

    /// <summary>
    /// Typed by the interface that BaseShaderSlotRenderer and TilemapSlotRenderer both implement,
    /// so callers must not rely on one way of drawing the ground.
    /// </summary>
    public ILiveContent SlotRenderer => throw new NotImplementedException();

    /// <summary>
    /// Read anew from the session info at each access and not kept here, so it follows a change of
    /// session. It is null when there is no current session, and callers have to expect that.
    /// </summary>
    public LevelDesign? Design => sessionInfoModule.CurrentSessionInfo?.Design;

    public bool NeedInit => throw new NotImplementedException();

    public IEnumerator CreateField(bool isHided) => throw new NotImplementedException();

    public void RemoveField() => throw new NotImplementedException();

    public void ShowField() => throw new NotImplementedException();

    public void HideField() => throw new NotImplementedException();

    public void Dispose() => throw new NotImplementedException();

    /// <summary>
    /// The session passed in is not looked at: the field is removed whichever session ended, also
    /// when the argument is null.
    /// </summary>
    public void OnSessionEnd(ILevelSession? levelSession) => RemoveField();

    /// <summary>
    /// Works by coordinate and may return null, while the overload that takes a Slot promises a
    /// content. Without a color argument the color is ItemColor.Unknown.
    /// </summary>
    public BaseSlotContent? Add(BaseSlotContent reference, Int2 slotCoord, ItemColor color = ItemColor.Unknown) =>
        throw new NotImplementedException();

    /// <summary>Replaces a content of the same kind and tells the scene.</summary>
    public T Add<T>(
        T reference, Slot slot, ItemColor color, bool needConsiderOldDestroy = false, List<LevelParameter>? parameters = null) where T : BaseSlotContent =>
        throw new NotImplementedException();

    /// <summary>
    /// The result may be null, so a caller cannot count on a content having been placed.
    /// </summary>
    public BaseSlotContent? AddToRandomSlot(BaseSlotContent reference, ItemColor color = ItemColor.Unknown) =>
        throw new NotImplementedException();

    /// <summary>Replaces nothing and tells nobody.</summary>
    public T? CreateNewContent<T>(T reference, Slot slot, Vector3 positionOffset, ItemColor color) where T : BaseSlotContent =>
        throw new NotImplementedException();

    /// <summary>
    /// The parameters may be null here, and so may the result. The overload for a single parameter
    /// ends in this method, so a change here reaches both.
    /// </summary>
    public T? CreateNewContentWithCustomSetupParameters<T>(
        T reference, Slot slot, List<LevelParameter>? parameters, Vector3 positionOffset) where T : BaseSlotContent =>
        throw new NotImplementedException();

    /// <summary>
    /// Wraps the one parameter in a new list and hands it on. A call with a color parameter, for
    /// example, reaches the other overload as a list with one entry; nothing else differs between
    /// the two.
    /// </summary>
    public T? CreateNewContentWithCustomSetupParameters<T>(
        T reference, Slot slot, LevelParameter spawnParameter, Vector3 positionOffset) where T : BaseSlotContent =>
        CreateNewContentWithCustomSetupParameters(reference, slot, [spawnParameter], positionOffset);

    /// <summary>
    /// A null list of parameters is allowed, but the color has no default and must be stated by the
    /// caller.
    /// </summary>
    public void SetupContent(BaseSlotContent content, Slot slot, List<LevelParameter>? parameters, ItemColor color) =>
        throw new NotImplementedException();

    public Slot CreateNewEmptySlot(Slot template, SlotSettings settings) => throw new NotImplementedException();

    /// <summary>
    /// Null is a possible answer, so check the result before replacing or destroying it.
    /// </summary>
    public BaseSlotContent? GetCurrentChipOrBlockSameTypeContent(Slot slot, BaseSlotContent reference) =>
        throw new NotImplementedException();

    public Vector3 GetPositionByCoord(Int2 coord) => throw new NotImplementedException();

    /// <summary>
    /// Returns coordinates, not a slot, so the result alone does not prove that a slot exists
    /// there. GetSlotByPosition has a nullable result for that question.
    /// </summary>
    public Int2 GetSlotCoordsByPosition(Vector3 position) => throw new NotImplementedException();

    public Slot? GetSlotByPosition(Vector3 point) => throw new NotImplementedException();

    public Vector3 GetFieldCenterPosition() => throw new NotImplementedException();

    /// <summary>
    /// The list counts as not null just after true, so test the result before passing the
    /// parameters on to a creation method.
    /// </summary>
    public bool TryGetWeightedRandomChipParametersFromCurrentLevelGenerationPattern(
        [NotNullWhen(true)] out List<LevelParameter>? chipSpawnParameters) => throw new NotImplementedException();

    public void SetupSlots() => throw new NotImplementedException();

    public void SetupHiddenAreas() => throw new NotImplementedException();

    public IEnumerator SetupSlotRenderer() => throw new NotImplementedException();

    public void AssignMockChipToNecessarySlots() => throw new NotImplementedException();

    public void AddMock(Slot slotContainer) => throw new NotImplementedException();

    public bool CanInitMockToSlot(Slot slotContainer) => throw new NotImplementedException();

    /// <summary>
    /// The out list must be received even by callers that do not need it; it is not nullable.
    /// </summary>
    public void SetupPresetsForSlotContents(out List<Slot> presetsSlots) => throw new NotImplementedException();

    public void SetupMocksForPresets() => throw new NotImplementedException();

    public void SetupColorChipForPresets() => throw new NotImplementedException();

    public void RandomizeColorsForMockChips() => throw new NotImplementedException();

    public void SetupExtensions() => throw new NotImplementedException();

    public void PostFieldSetup() => throw new NotImplementedException();
}
