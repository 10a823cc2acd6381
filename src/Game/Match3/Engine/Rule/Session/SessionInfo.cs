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
    private List<ItemColor>? _goalsColors;
    private bool _isCompleteTarget;
    private readonly ReactiveProperty<int> _currentMoves = new(movesCount);
    private ReactiveProperty<int> _score = new(0);

    public LevelDesign Design { get; set; } = levelDesign.Clone();

    public List<BaseLevelGoal> GetGoals => _goals;

    public bool IsBaked { get; private set; }

    public ReactiveProperty<int> Score => _score;

    public ReactiveProperty<int> CurrentMoves => _currentMoves;

    /// <summary>None before baking.</summary>
    public ColorChanger? ColorChanger { get; private set; }

    public PresetColorChipData PresetColorChipData => presetColorChipData;

    public List<ItemColor> GoalsColors => _goalsColors ??= CollectGoalsColors();

    public void SetDesign(LevelDesign design)
    {
        if (IsBaked)
            return;
        Design = design;
        _score = new ReactiveProperty<int>(0);
    }

    public bool OutOfLimit() => _currentMoves.Value < 1;

    public void BurnMove()
    {
        if (!OutOfLimit())
            _currentMoves.Value--;
    }

    public void AddMoves(int count) => _currentMoves.Value += count;

    /// <summary>Stays true once it was.</summary>
    public bool IsCompleteTarget() => _isCompleteTarget = _isCompleteTarget || _goals.TrueForAll(goal => goal.IsComplete());

    /// <summary>There are moves, and something left to hit for them: the last pieces may still be on their way to their counters.</summary>
    public bool IsHelpOfUse => !OutOfLimit() && !_goals.TrueForAll(goal => goal is AffectTargetGoal { RealCount: < 1 } || goal.IsComplete());

    public void CompleteAllTargets() => _goals.ForEach(goal => goal.ForceComplete());

    public bool TryGetLevelGoal<T>([NotNullWhen(true)] out T? goal) where T : BaseLevelGoal
    {
        goal = _goals.OfType<T>().FirstOrDefault();
        return goal is not null;
    }

    public List<ItemColor> CollectGoalsColors() => [.. _goals.OfType<ColorCollectionGoal>().SelectMany(goal => goal.ColorTarget.Keys)];

    public bool IsGoalsColor(ItemColor color) => GoalsColors.Contains(color);

    public void RemoveColorGoal(ColorCollectionGoal goal)
    {
        foreach (var (color, left) in goal.ColorTarget)
            if (left <= 0)
                GoalsColors.Remove(color);
    }

    /// <summary>Makes the design ready to play and has goals and rule made.</summary>
    public void Bake()
    {
        if (Design.GeneratorPatternsLength == 0)
        {
            Log.Info("No patterns found in level. Reseting to default.");
            Design.AddGeneratorPattern(GeneratorPatternsList.GetDefault(match3ResourcesProvider.DefaultPatternContent));
        }
        GameCamera.main.OrNone()?.UpdateSettings();
        foreach (var id in Design.GetUselessColorChipPatterns(match3ResourcesProvider.DefaultChip.SceneObject.Name))
            Design.RandomColorChipPatterns.RemoveAll(group => group.GroupId == id);
        ColorChanger = new ColorChanger(Design.RandomColorChipPatterns, presetColorChipData);
        sessionInfoModule.OnSessionInfoBakingExecutor();
        IsBaked = true;
    }
}
