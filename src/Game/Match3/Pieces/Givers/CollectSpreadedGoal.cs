/*
 * Extends a collection goal so that its target count includes chips still to be thrown by a source
 * content. The counts from slots and from the generator add the source's yield for each source
 * they meet. While the goal lives it also listens to the scatterer, and collects chips of its
 * source that could not be placed.
 */
using Orvat.DeveVudodad.Match3.Impl;
using Orvat.DeveVudodad.Match3.Impl.Core;
using Orvat.DeveVudodad.Match3.Impl.Core.Items;
using Orvat.DeveVudodad.Match3.Impl.Core.LevelGoals;

namespace Orvat.HollinOfUsko.Match3.Impl;

/// <summary>Counts chips that another content throws over the field, also those that found no place there.</summary>
public sealed class CollectSpreadedGoal : CollectionGoal
{
    [Inject] private ChipsScatterer _chipsScatterer = null!;

    /// <summary>What throws the chips.</summary>
    [Authored] private BaseSlotContent _targetSource = null!;

    public override void SetInfo(LevelGoalInfo info, SessionInfo session)
    {
        base.SetInfo(info, session);
        // Paired with the removal in OnKill, without which the scatterer would keep calling a
        // killed goal.
        _chipsScatterer.OnUnableToScatterChip += OnUnableToScatterChip;
    }

    public override List<string> GetTargetRelatedContent() => [_targetSource.SceneObject.Name, .. base.GetTargetRelatedContent()];

    protected override int GetTargetCountFromGeneratorPattern(GeneratorPatternData pattern)
    {
        var chipsOfSource = CountChipsOfSource();
        // A target chip, or one held by a blocker, counts once per item, and a source counts with
        // its yield. An item of 2 sources that throw 3 chips each adds 6.
        return pattern.QueueItemsParameters.Sum(item =>
            IsTargetName(item.ChipName) || IsTargetName(item.Blocker?.ChipName) ? item.Count
            : item.ChipName == _targetSource.SceneObject.Name ? chipsOfSource * item.Count
            : 0);
    }

    protected override int GetTargetCountFromSlots(List<SlotSettings> slotsSettings)
    {
        var chipsOfSource = CountChipsOfSource();
        return slotsSettings.SelectMany(slot => slot.content).Sum(content =>
            IsTargetName(content.name) ? 1 : content.name == _targetSource.SceneObject.Name ? chipsOfSource : 0);
    }

    protected override void OnKill()
    {
        base.OnKill();
        _chipsScatterer.OnUnableToScatterChip -= OnUnableToScatterChip;
    }

    /// <summary>
    /// Sums only scatterers on the source that spawn this goal's target, so other things it throws
    /// do not raise the count.
    /// </summary>
    private int CountChipsOfSource() => _targetSource.SceneObject.GetComponents<IOnDestroyingChipsScatterer>()
        .Where(scatterer => scatterer is IContentSpawner spawner && IsTarget(spawner.SpawnedContent))
        .Sum(scatterer => scatterer.ScatteredChipsAmount);

    private void OnUnableToScatterChip(string sourceName, Vector3? sourcePosition, ScatterChipsParameters parameters)
    {
        // Sources are told apart by scene object name, the same name that the givers' system
        // passes along with each throw.
        if (sourceName == _targetSource.SceneObject.Name)
            CollectWithoutPlace(parameters.SpawnedChip, sourcePosition);
    }
}
