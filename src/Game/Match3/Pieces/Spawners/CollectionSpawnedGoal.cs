/*
 * Completes a collection goal only when its count is reached and no more of the content can come.
 * IsMoreToCome asks the spawners and the generator queue, and both IsComplete and ShowValue rely
 * on it. SetInfo starts listening for recreated content, and OnKill ends that.
 */
using Orvat.DeveVudodad.Match3.Impl.Core;
using Orvat.DeveVudodad.Match3.Impl.Core.Items;
using Orvat.DeveVudodad.Match3.Impl.Core.LevelGoals;

namespace Orvat.HollinOfUsko.Match3.Impl;

/// <summary>Counts a content that spawners spread. It stays open as long as more of it can come.</summary>
public sealed class CollectionSpawnedGoal : CollectionGoal
{
    [Inject] private ISpawnersService _spawnersService = null!;
    [Inject] private GeneratorSystem _generatorSystem = null!;

    /// <summary>What holds the content.</summary>
    [Authored] private List<string> _dependentContentNames = [];

    /// <summary>
    /// Either source is enough: a spawner that is left or still spreading, or a related name
    /// waiting in the queue.
    /// </summary>
    private bool IsMoreToCome =>
        !_spawnersService.IsPotentialSpawnersOver(target!) || GetTargetRelatedContent().Exists(_generatorSystem.IsContentCurrentlyInGeneratorQueue);

    public override List<LevelGoal> GetLevelGoals(LevelGoalInfo info, LevelDesign design, IContentConfig config, string generatorName) =>
    [
        .. base.GetLevelGoals(info, design, config, generatorName).Select(goal =>
        {
            goal.Total = GetTargetValue(info, design, generatorName);
            return new SpawnedLevelGoal(goal);
        }),
    ];

    /// <summary>
    /// The added names let IsMoreToCome notice holders that are still queued.
    /// </summary>
    public override List<string> GetTargetRelatedContent() => [.. base.GetTargetRelatedContent(), .. _dependentContentNames];

    public override void SetInfo(LevelGoalInfo info, SessionInfo session)
    {
        base.SetInfo(info, session);
        Match3SceneSubmodule.OnRecreateContent += OnRecreateContent;
    }

    public override bool IsComplete() => base.IsComplete() && !IsMoreToCome;

    public override void ShowValue(TargetCounter counter)
    {
        // An unknown counter has index -1, which gives null here, and ReachedCount is shown
        // instead.
        var session = sessionLevelGoals?.ElementAtOrDefault(counters.IndexOf(counter));
        (session as SpreadSessionLevelGoal)?.UpdateSpawnedRemainder(ReachedCount, _spawnersService.GetSpawnersCountOnField(target!));
        // At a count of 0 the counter still shows a number while more may come.
        if (ReachedCount >= 1 || IsMoreToCome)
            counter.ShowValue(session?.LeftCounter ?? ReachedCount);
        else
            counter.Complete();
    }

    protected override void OnKill()
    {
        base.OnKill();
        Match3SceneSubmodule.OnRecreateContent -= OnRecreateContent;
    }

    /// <summary>The new one counts anew.</summary>
    private void OnRecreateContent(BaseSlotContent content)
    {
        if (IsTarget(content) && !content.IsDestroying)
            Collect(content, collectionEffect);
    }
}
