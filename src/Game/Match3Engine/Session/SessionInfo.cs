/*
 * Holds the moves, score, goals, rule and design of one session. Moves and score are reactive
 * properties, so views can subscribe to them instead of polling. Bake has to come before any use
 * of ColorChanger, which is null until then.
 */
using System.Diagnostics.CodeAnalysis;
using Orvat.DeveVudodad.Match3.Impl.Core.Features;
using Orvat.DeveVudodad.Match3.Impl.Core.LevelGoals;
using Orvat.DeveVudodad.Match3.Impl.Core.Rules;
using R3;

namespace Orvat.DeveVudodad.Match3.Impl.Core;

/// <summary>The state of the level being played, which all parts of the engine share.</summary>
public sealed class SessionInfo(
    LevelDesign levelDesign,
    int movesCount,
    PresetColorChipData presetColorChipData,
    IMatch3ResourcesProvider match3ResourcesProvider,
    IMatch3SessionInfoModule sessionInfoModule)
{
    /// <summary>The player may act.</summary>
    public bool isPlaying;

    public LevelRule? rule;
    private readonly List<BaseLevelGoal> _goals = [];
    private readonly ReactiveProperty<int> _currentMoves = new(movesCount);
    private ReactiveProperty<int> _score = new(0);

    /// <summary>
    /// Starts as a clone, so replacing values on it leaves the design given to the constructor
    /// alone. The setter stores what it gets without cloning.
    /// </summary>
    public LevelDesign Design { get; set; } = levelDesign.Clone();

    /// <summary>
    /// Hands out the session's own list, not a copy: whoever adds or removes here changes the goals
    /// themselves.
    /// </summary>
    public List<BaseLevelGoal> GetGoals => _goals;

    public bool IsBaked { get; private set; }

    public ReactiveProperty<int> Score => _score;

    public ReactiveProperty<int> CurrentMoves => _currentMoves;

    /// <summary>None before baking.</summary>
    public ColorChanger? ColorChanger { get; private set; }

    public PresetColorChipData PresetColorChipData => presetColorChipData;

    public List<ItemColor> GoalsColors => throw new NotImplementedException();

    public void SetDesign(LevelDesign design) => throw new NotImplementedException();

    /// <summary>
    /// With 1 move left this is still false; at 0 or below it is true.
    /// </summary>
    public bool OutOfLimit() => _currentMoves.Value < 1;

    public void BurnMove() => throw new NotImplementedException();

    /// <summary>
    /// Writing through Value tells subscribers of the new count. Nothing clamps it: 2 moves and a
    /// count of -3 give -1.
    /// </summary>
    public void AddMoves(int count) => _currentMoves.Value += count;

    /// <summary>Stays true once it was.</summary>
    public bool IsCompleteTarget() => throw new NotImplementedException();

    /// <summary>
    /// List.ForEach throws if the list changes while it runs, so ForceComplete must not add or
    /// remove goals.
    /// </summary>
    public void CompleteAllTargets() => _goals.ForEach(goal => goal.ForceComplete());

    public bool TryGetLevelGoal<T>([NotNullWhen(true)] out T? goal) where T : BaseLevelGoal => throw new NotImplementedException();

    public List<ItemColor> CollectGoalsColors() => throw new NotImplementedException();

    public bool IsGoalsColor(ItemColor color) => GoalsColors.Contains(color);

    public void RemoveColorGoal(ColorCollectionGoal goal) => throw new NotImplementedException();

    /// <summary>Makes the design ready to play and has goals and rule made.</summary>
    public void Bake() => throw new NotImplementedException();
}
