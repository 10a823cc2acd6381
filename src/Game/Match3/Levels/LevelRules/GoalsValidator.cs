/*
 * Matches the goals of a level with the contents of its slots, generator queues and hidden areas,
 * by name and in both directions. A third check settles purple, which a cactus can give as well as
 * chips. Goals and targets are looked up in the items provider, so Initialize must run first.
 */
using Orvat.DeveVudodad.Match3.Impl;
using Orvat.DeveVudodad.Match3.Impl.Core;
using Orvat.DeveVudodad.Match3.Impl.Core.Features;
using Orvat.DeveVudodad.Match3.Impl.Core.Items;
using Orvat.DeveVudodad.Match3.Impl.Core.LevelGoals;
using Orvat.Framework;

namespace Orvat.HollinOfUsko.LevelsChart.Impl.Validators;

/// <summary>What a goal asks for is on the level, and what stands there to be collected is asked for.</summary>
public sealed class GoalsValidator : BaseLevelDesignValidator
{
    private const string NOT_CONTAIN_TARGET_ON_FIELD_MESSAGE =
        "LevelDesign has {0} in goals, but does not contain relevant content on field. It is forbidden!";

    [Authored] private ColorCollectionGoal _collectColorGoal = null!;
    [Authored] private Curtain _curtain = null!;

    /// <summary>Gives purple chips. None before the game has one.</summary>
    [Authored] private BaseSlotContent? _uskoCactus = null;

    /// <summary>Makes water, so that a level needs none to begin with. None before the game has one.</summary>
    [Authored] private BaseSlotContent? _waterLily = null;

    private IMatch3ItemsProvider _match3ItemsProvider = null!;

    public override void Initialize(IDataProvider dataProvider) => _match3ItemsProvider = dataProvider.GetData<IMatch3ItemsProvider>()!;

    public override string[]? GetLevelDesignValidationMessages(LevelDesign design)
    {
        var goals = design.goals.Select(goal => _match3ItemsProvider.GetContentByName(goal.prefabName)).OfType<BaseLevelGoal>().ToList();
        var content = GetLevelDesignContent(design);
        // The checks run in this order and stop at the first message, so a level gives one at
        // most; later faults show only when the earlier are gone.
        return (FindGoalWithoutContent(goals, content) ?? FindContentWithoutGoal(goals, content) ?? CheckPurple(design)) is { } message ? [message] : null;
    }

    /// <summary>What a goal counts, without what only gives that.</summary>
    private static List<string> GetGoalPrimaryTargetNames(BaseLevelGoal goal) =>
        goal is CollectionGoal { Target: { } target } ? [target.SceneObject.Name] : goal.GetTargetRelatedContent();

    private string? FindGoalWithoutContent(List<BaseLevelGoal> goals, HashSet<string> content)
    {
        foreach (var goal in goals)
        {
            // Colour goals aren't matched by content name; only purple is looked into, by
            // CheckPurple.
            if (goal is ColorCollectionGoal)
                continue;
            var related = goal.GetTargetRelatedContent();
            if (goal is FillGoal && _waterLily is not null)
                related = [.. related, _waterLily.SceneObject.Name];
            // One related content is enough, be it the target or something that gives it. For a
            // fill goal the water lily counts too, as added above.
            if (!related.Exists(content.Contains))
                return string.Format(null, NOT_CONTAIN_TARGET_ON_FIELD_MESSAGE, goal is FillGoal { Target: { } fill } ? fill.SceneObject.Name : goal.SceneObject.Name);
        }
        return null;
    }

    private string? FindContentWithoutGoal(List<BaseLevelGoal> goals, HashSet<string> content)
    {
        // Holds what the goals count, without the spawners, which are judged below by what they
        // give.
        var wanted = goals.Where(goal => goal is not ColorCollectionGoal).SelectMany(GetGoalPrimaryTargetNames).ToHashSet();
        var targets = _match3ItemsProvider.GetTargetsContent();
        if (_waterLily is not null)
            targets.Remove(_waterLily.SceneObject.Name);
        var targetBySpawner = BuildSpawnerContentToGoalPrimaryTargetMap();
        foreach (var name in content.Where(targets.Contains))
        {
            // Null for a content that isn't known as a spawner; then only its own name can be
            // wanted.
            var spawned = targetBySpawner.GetValueOrDefault(name);
            var isSpawnedWanted = spawned is not null && wanted.Contains(spawned);
            // A spawner passes without being counted itself, if a goal counts what it gives.
            if (!wanted.Contains(name) && !isSpawnedWanted)
                return $"LevelDesign has {name}, but does not contain relevant goal. It is forbidden!";
            // Reached by a spawner that is itself wanted while what it gives is not: with S giving
            // B, a goal for S alone isn't enough.
            if (spawned is not null && !isSpawnedWanted)
                return $"LevelDesign has {name}, but does not contain relevant goal for {spawned}. It is forbidden!";
        }
        return null;
    }

    /// <summary>
    /// Maps a spawner to the target it gives, from the goals the game knows, not those of the
    /// level, so that a spawner is recognised even when its goal is missing.
    /// </summary>
    private Dictionary<string, string> BuildSpawnerContentToGoalPrimaryTargetMap()
    {
        var targetBySpawner = new Dictionary<string, string>();
        // A goal related to P, S and T that counts P gives S to P and T to P. If all that is
        // related is also counted, nothing is added. A spawner named by two goals keeps the later
        // one.
        foreach (var goal in _match3ItemsProvider.GetSlotContent<BaseLevelGoal>())
            if (GetGoalPrimaryTargetNames(goal) is { Count: > 0 } targets)
                foreach (var spawner in goal.GetTargetRelatedContent().Except(targets))
                    targetBySpawner[spawner] = targets[0];
        return targetBySpawner;
    }

    /// <summary>
    /// Names what is on the level or can come from a generator's queue. Curtains go by the name of
    /// their scene object, the form in which goals name their targets.
    /// </summary>
    private HashSet<string> GetLevelDesignContent(LevelDesign design) =>
    [
        .. design.slots.SelectMany(slot => slot.content).Select(content => content.name),
        .. design.GetAllGeneratorPatterns().SelectMany(pattern => pattern.QueueItemsParameters).Select(item => item.ChipName).OfType<string>(),
        .. design.hiddenAreas.Select(area => area.IsCurtain(_curtain) ? _curtain.SceneObject.Name : area.Name!),
    ];

    private string? CheckPurple(LevelDesign design)
    {
        // The cactus is set apart, so that its own colour parameter can't pass for a purple chip.
        // Without a cactus in the game all contents fall under false.
        var contents = design.slots.SelectMany(slot => slot.content).ToLookup(content => content.name == _uskoCactus?.SceneObject.Name);
        var hasCactus = contents[true].Any();
        var hasPurpleChip = contents[false].Any(content => content.parameters.Find(LevelItemAttributes.COLOR) is { ItemColor: ItemColor.Purple });
        var hasPurpleGoal = design.goals.Exists(goal =>
            goal.prefabName == _collectColorGoal.SceneObject.Name && goal.parameters.Exists(parameter => parameter.ItemColor == ItemColor.Purple));
        // Cactus and purple chip exclude each other, goal or no goal. A purple goal needs one of
        // the two, but either of them may stand without the goal.
        return hasCactus && hasPurpleChip ? "LevelDesign has purple chip and cactus. It is forbidden!"
            : hasPurpleGoal && !hasCactus && !hasPurpleChip
                ? "LevelDesign has mismatch between purple goal and cactus (or purple chip). It is forbidden!"
            : null;
    }
}
