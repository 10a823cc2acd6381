/*
 * Works out a goal's target number from the level's slot settings: it maps the object name of each
 * target to its tail direction and lets GetLinePieces find the heads, one for each line of two or
 * more slots.
 */
using Orvat.DeveVudodad.Match3.Impl.Core;
using Orvat.DeveVudodad.Match3.Impl.Core.LevelGoals;

namespace Orvat.HollinOfUsko.Match3.Impl;

/// <summary>Counts whole lines, whatever their length.</summary>
public sealed class UskoCollectCompositeLineBlockerGoal : CollectListWithIndividualEffectsGoal
{
    protected override int GetTargetCountFromSlots(List<SlotSettings> slotsSettings)
    {
        var directions = new Dictionary<string, Side>();
        foreach (var target in targets)
        {
            if (target is not UskoCompositeLineBlocker line)
            {
                Log.Exception(new InvalidOperationException(
                    "#UskoCollectColumnGoal#Unable to GetTargetValue because targets list contains not UskoCuttingColumn target: "
                    + target.SceneObject.Name));
                return 0;
            }
            // Add throws on a second target with the same name, so the names must differ.
            directions.Add(line.SceneObject.Name, line.TailDirection);
        }
        return slotsSettings.GetLinePieces(directions).Count(piece => piece.IsHead);
    }
}
