/*
 * Holds the grids from which boomerang target providers choose their targets. A provider first
 * calls RecalculateMatrices with its own weight config, then reads the grids and asks about single
 * contents or areas. The results stay in this object, so they reflect the latest recalculation,
 * whoever asked for it. Providers that share one calculator must therefore recalculate before they
 * trust the weights.
 */
namespace Orvat.DeveVudodad.Match3.Impl.Core.Items.Bombs;

/// <summary>Weighs every slot by what a hit there would be worth. The next weighing overwrites the grids, which are read as [x, y].</summary>
public sealed class BoomerangCalculator(
    BaseMatch3SceneSubmodule match3SceneSubmodule,
    IMatch3SessionInfoModule sessionInfoModule,
    Slots slots,
    CurtainsSystem curtainsSystem,
    GoalLinkedContentConfig goalLinkedContentConfig,
    ColoredTargetCountersSystem coloredTargetCountersSystem,
    BoomerangsTargets boomerangsTargets,
    HitsToFloorContentConductorsDeterminer hitsToFloorContentConductorsDeterminer,
    IMatch3ResourcesProvider match3ResourcesProvider,
    IngredientPathProvider ingredientPathProvider,
    IEnergyFieldsSystem energyFieldsSystem) : IBoomerangCalculator, IInitializable, IDisposable
{
    /// <summary>
    /// Null while nobody has subscribed, so raise it with a null-conditional call.
    /// </summary>
    public event Action? OnPrepareToTargets;

    /// <summary>
    /// Stays 0 until the field is measured, and until then IsInMatrix rejects any point.
    /// </summary>
    public int FieldWidth { get; private set; }

    public int FieldHeight { get; private set; }

    public SceneObject? WaterTemplate { get; private set; }

    public bool IsWaterGoal { get; private set; }

    /// <summary>Hits that are still wanted, by template.</summary>
    public Dictionary<SceneObject, int> AttemptHitRestByContent { get; } = [];

    /// <summary>
    /// Like the other grids, it starts as 0 by 0, so indexing it before the first recalculation
    /// throws. Read the property afresh after a recalculation, because the setter allows the array
    /// to be replaced.
    /// </summary>
    public bool[,] SlotMatrix { get; private set; } = new bool[0, 0];

    public int[,] MainWeightMatrix { get; private set; } = new int[0, 0];

    public int[,] ChipsWeightMatrix { get; private set; } = new int[0, 0];

    public bool[,] DontConductHitsToFloorMatrix { get; private set; } = new bool[0, 0];

    public bool[,] WaterMatrix { get; private set; } = new bool[0, 0];

    public bool[,] BlockMatrix { get; private set; } = new bool[0, 0];

    /// <summary>
    /// Cells may be null, so test an entry before use; the same goes for TopContentMatrix.
    /// </summary>
    public IItemGridSize?[,] ItemGridSizeReferencesMatrix { get; private set; } = new IItemGridSize?[0, 0];

    public int[,] ContentLifeMatrix { get; private set; } = new int[0, 0];

    public bool[,] IndestructibleContentMatrix { get; private set; } = new bool[0, 0];

    public bool[,] LastHitMatrix { get; private set; } = new bool[0, 0];

    public int[,] AvailableForHitFloorLifeMatrix { get; private set; } = new int[0, 0];

    public bool[,] LoweredPriorityMatrix { get; private set; } = new bool[0, 0];

    public bool[,] ImaginarySlotMatrix { get; private set; } = new bool[0, 0];

    public BaseSlotContent?[,] TopContentMatrix { get; private set; } = new BaseSlotContent?[0, 0];

    public void Initialize() => throw new NotImplementedException();

    public void Dispose() => throw new NotImplementedException();

    public void RegisterAttemptHitProvider(IAttemptHitProvider provider) => throw new NotImplementedException();

    /// <summary>
    /// BoomerangPointTargetProvider passes true for the flag and the pattern providers pass false,
    /// each with a different config. The main weights of one are thus no substitute for those of
    /// the other.
    /// </summary>
    public void RecalculateMatrices(BoomerangTargetContentWeightConfig weightConfig, bool needAddGridSizeItemsWeightToMainWeightMatrix) =>
        throw new NotImplementedException();

    /// <summary>Whether a goal wants the content now.</summary>
    public bool IsTargetContent(BaseSlotContent? content) => throw new NotImplementedException();

    /// <summary>
    /// Checks bounds only, not whether a slot exists there. With a field of 9 by 10, (8, 9) is
    /// inside and (9, 0) is outside. Call it before indexing a grid with a computed neighbour,
    /// which may be negative.
    /// </summary>
    public bool IsInMatrix(int x, int y) => x >= 0 && x < FieldWidth && y >= 0 && y < FieldHeight;

    public bool IsInFieldRect(Int2 point) => IsInMatrix(point.x, point.y);

    public void SetLoweredPriorityPoints(IEnumerable<Int2> points) => throw new NotImplementedException();

    public int GetTouchedByAreaGridSizeItemsWeightSum(IEnumerable<Int2> area) => throw new NotImplementedException();
}
