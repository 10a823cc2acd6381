/*
 * Sets and counts a goal for chips that come out of lines. The columns in _sourceColumns give the
 * names and tail directions by which lines are found in the level's slots, and a line of 4 pieces
 * with one head adds 3 to the target. SetInfo subscribes to the ChipsScatterer, so that chips
 * without a place are collected too, and OnKill ends that.
 */
using Orvat.DeveVudodad.Match3.Impl;
using Orvat.DeveVudodad.Match3.Impl.Core;
using Orvat.DeveVudodad.Match3.Impl.Core.LevelGoals;

namespace Orvat.HollinOfUsko.Match3.Impl;

/// <summary>Counts the chips that lines throw out, also those that found no place on the field.</summary>
public sealed class CollectFrogGoal : CollectionGoal
{
    [Inject] private ChipsScatterer _chipsScatterer = null!;
    [Authored] private List<UskoJadeColumn> _sourceColumns = [];

    public override void SetInfo(LevelGoalInfo info, SessionInfo session)
    {
        base.SetInfo(info, session);
        _chipsScatterer.OnUnableToScatterChip += OnUnableToScatterChip;
    }

    public override List<string> GetTargetRelatedContent() => [.. _sourceColumns.Select(column => column.SceneObject.Name), .. base.GetTargetRelatedContent()];

    /// <summary>Each piece of a line brings a chip, except its head.</summary>
    protected override int GetTargetCountFromSlots(List<SlotSettings> slotsSettings) =>
        base.GetTargetCountFromSlots(slotsSettings)
        + slotsSettings.GetLinePieces(_sourceColumns.ToDictionary(column => column.SceneObject.Name, column => column.TailDirection)).Count(piece => !piece.IsHead);

    protected override void OnKill()
    {
        base.OnKill();
        // Without this the scatterer would hold on to the killed goal and go on calling it.
        _chipsScatterer.OnUnableToScatterChip -= OnUnableToScatterChip;
    }

    private void OnUnableToScatterChip(string sourceName, Vector3? sourcePosition, ScatterChipsParameters parameters) =>
        CollectWithoutPlace(parameters.SpawnedChip, sourcePosition);
}
