/*
 * Remembers what the level's goals still want and holds the field-sized grids from which boomerang
 * targets are weighed. When a field is created it takes the size, rebuilds the goal data and then
 * raises OnPrepareToTargets, which is the moment to call RegisterAttemptHitProvider, because the
 * rebuild has just emptied the provider list. As goals are reached, their names leave the wanted
 * list, so IsTargetContent answers for the present state of the level. Initialize has to run
 * before the first field is created.
 */
using Orvat.DeveVudodad.Match3.Impl.Core.Features;
using Orvat.DeveVudodad.Match3.Impl.Core.Items.Chips;
using Orvat.DeveVudodad.Match3.Impl.Core.LevelGoals;

namespace Orvat.DeveVudodad.Match3.Impl.Core.Items.Bombs;

/// <summary>Weighs every slot by what a hit there would be worth. The next weighing overwrites the grids, which are read as [x, y].</summary>
public sealed partial class BoomerangCalculator(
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
    /// <summary>What the goals still want. A name may be there more than once.</summary>
    private readonly List<string> _targetContentTemplateNames = [];

    private readonly List<IAttemptHitProvider> _attemptHitProviders = [];
    /// <summary>
    /// While this is set, colour chips are judged by its remaining count alone and not by name:
    /// with red at 2 a red chip is wanted, with red at 0 or absent it is not.
    /// </summary>
    private ColorCollectionGoal? _colorCollectionGoal;
    private bool _isArtifactGoal;

    public event Action? OnPrepareToTargets;

    public int FieldWidth { get; private set; }

    public int FieldHeight { get; private set; }

    public SceneObject? WaterTemplate { get; private set; }

    public bool IsWaterGoal { get; private set; }

    /// <summary>Hits that are still wanted, by template.</summary>
    public Dictionary<SceneObject, int> AttemptHitRestByContent { get; } = [];

    /// <summary>
    /// Throws rather than giving null, so use between levels fails at the first read.
    /// </summary>
    private SessionInfo Session => sessionInfoModule.CurrentSessionInfo ?? throw new InvalidOperationException("No level is played");

    public void Initialize()
    {
        match3SceneSubmodule.OnFieldCreated += OnFieldCreated;
        match3SceneSubmodule.OnTargetReached += OnTargetReached;
    }

    public void Dispose()
    {
        match3SceneSubmodule.OnFieldCreated -= OnFieldCreated;
        match3SceneSubmodule.OnTargetReached -= OnTargetReached;
    }

    public void RegisterAttemptHitProvider(IAttemptHitProvider provider) => _attemptHitProviders.Add(provider);

    /// <summary>Whether a goal wants the content now.</summary>
    public bool IsTargetContent(BaseSlotContent? content) => content switch
    {
        null => false,
        ColorChip chip when _colorCollectionGoal is { } goal => goal.ColorTarget.GetValueOrDefault(chip.Color) > 0,
        _ => _targetContentTemplateNames.Contains(content.SceneObject.Name),
    };

    /// <summary>
    /// The upper ends are exclusive: at a width of 9, x = 8 is inside and x = 9 is not. Until a
    /// field is created both sizes are 0 and no point passes.
    /// </summary>
    public bool IsInMatrix(int x, int y) => x >= 0 && x < FieldWidth && y >= 0 && y < FieldHeight;

    public bool IsInFieldRect(Int2 point) => IsInMatrix(point.x, point.y);

    private void OnFieldCreated(ILevelSession? session)
    {
        (FieldWidth, FieldHeight) = (Session.Design.Width, Session.Design.Height);
        CreateMatrices();
        PrepareToTargets();
        OnPrepareToTargets?.Invoke();
        // Slots outside the rectangle are skipped because their positions would be invalid grid
        // indexes.
        foreach (var slot in slots.All)
            if (IsInFieldRect(slot.position))
                SlotMatrix[slot.X, slot.Y] = true;
    }

    private void PrepareToTargets()
    {
        _targetContentTemplateNames.Clear();
        AttemptHitRestByContent.Clear();
        _attemptHitProviders.Clear();
        var goals = Session.GetGoals;
        // With several goals of this kind the last one counts.
        _colorCollectionGoal = goals.OfType<ColorCollectionGoal>().LastOrDefault();
        _isArtifactGoal = goals.Exists(goal => goal is IngredientsGoal);
        var fillGoal = goals.OfType<FillGoal>().LastOrDefault();
        IsWaterGoal = fillGoal is not null;
        WaterTemplate = fillGoal?.Target?.SceneObject;
        _targetContentTemplateNames.AddRange(goals.SelectMany(GetGoalBoomerangTargetContentNames));
    }

    private void OnTargetReached(BaseLevelGoal goal)
    {
        var names = GetGoalBoomerangTargetContentNames(goal);
        _targetContentTemplateNames.RemoveAll(names.Contains);
    }

    /// <summary>
    /// Builds a new list, so adding the linked name leaves the goal's own content untouched. Goals
    /// of other kinds give the linked name or nothing.
    /// </summary>
    private List<string> GetGoalBoomerangTargetContentNames(BaseLevelGoal goal)
    {
        List<string> names = goal is BlowBombGoal or CollectionGoal or CollectionListGoal or AffectTargetGoal or FillGoal
            ? [.. goal.GetTargetRelatedContent()]
            : [];
        if (goalLinkedContentConfig.GetGoalLinkedContentName(goal) is { Length: > 0 } linked)
            names.Add(linked);
        return names;
    }
}
