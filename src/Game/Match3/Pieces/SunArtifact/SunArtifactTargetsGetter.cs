/*
 * Lists the targets of a sun from two sources: contents found slot by slot, and slots on the
 * boundary of an energy field. In a slot, the contents are walked in hit order until one deserves
 * a strike or bars the way to the rest. The colours that goals ask for are gathered at the start
 * of a session and dropped at its end, so Initialize has to run before the session starts.
 */
using Orvat.DeveVudodad.Match3;
using Orvat.DeveVudodad.Match3.Impl;
using Orvat.DeveVudodad.Match3.Impl.Core;
using Orvat.DeveVudodad.Match3.Impl.Core.Items;
using Orvat.DeveVudodad.Match3.Impl.Core.Items.Bombs;
using Orvat.DeveVudodad.Match3.Impl.Core.LevelGoals;
using Orvat.DeveVudodad.Match3.Impl.Systems;

namespace Orvat.HollinOfUsko.Match3.Impl;

/// <summary>Finds everything that a sun strikes when it goes off: what is in the player's way, and the chips that a goal asks for.</summary>
public sealed class SunArtifactTargetsGetter(
    IMatch3Module m3Module,
    Slots slots,
    IMatch3SessionInfoModule sessionInfoModule,
    UnaffectedHitsContentDeterminer unaffectedHitsContentDeterminer,
    HitsToFloorContentConductorsDeterminer hitsToFloorContentConductorsDeterminer,
    IEnergyFieldsSystem energyFieldsSystem) : IInitializable, IDisposable
{
    private readonly HashSet<ItemColor> _targetColors = [];

    public void Initialize()
    {
        m3Module.OnSessionStart += OnSessionStart;
        m3Module.OnSessionEnd += _targetColors.Clear;
    }

    public void Dispose()
    {
        m3Module.OnSessionStart -= OnSessionStart;
        // Matches the handler added in Initialize because both delegates name the same method on
        // the same set; the set must therefore not be replaced by a new one.
        m3Module.OnSessionEnd -= _targetColors.Clear;
    }

    /// <summary>A content of several slots is struck once, in its middle.</summary>
    public List<Target> GetTargets() =>
    [
        .. slots.All.Select(GetTargetContentFromSlot).OfType<BaseSlotContent>().Distinct().SelectMany(GetTargetsOfContent),
        .. slots.All.Where(slot => !slot.IsImaginary && IsEnergyFieldBoundary(slot)).Select(slot => new Target(slot, slot.Transform.Position)),
    ];

    private static IEnumerable<Target> GetTargetsOfContent(BaseSlotContent content)
    {
        // Life that is not spread over slots gives one target in the middle of the content.
        if (content is not ILifeDistributedInSlotsMechanic distributed)
            return [new Target(content.ParentSlot!, content.GetSlotsCenterPosition())];
        // Life spread over slots gives a target for each slot with layers left after the processed
        // damage: 2 layers with 1 processed still count, 1 with 1 do not. The cast requires such a
        // content to be an IMultiSlotMechanic too.
        return from slot in ((IMultiSlotMechanic)content).OccupiedSlots
               where distributed.GetLayerInSlot(slot, out var processedDamage) - processedDamage > 0
               select new Target(slot, slot.Transform.Position);
    }

    private bool IsEnergyFieldBoundary(Slot slot) => energyFieldsSystem.IsBoundarySlot(slot.X, slot.Y);

    private BaseSlotContent? GetTargetContentFromSlot(Slot slot)
    {
        // Boundary slots are left to the second part of GetTargets; searched here as well, they
        // could be struck twice.
        if (IsEnergyFieldBoundary(slot) || !slot.IsAbleToReceiveDamage)
            return null;
        foreach (var content in slot.GetContentByHitOrder())
        {
            // A sun already marked for destruction ends the search, so what comes after it in the
            // slot is not struck either.
            if (content is UskoSunArtifact { IsMarkedForDestroy: true })
                return null;
            if (unaffectedHitsContentDeterminer.IsUnaffectedHitsContent(content))
            {
                if (content is IImmortalHitTarget { NeedHit: true })
                    return content;
                // An unaffected content that needs no hit lets the search go on only if it
                // conducts hits to the floor.
                if (!hitsToFloorContentConductorsDeterminer.IsContentHitsToFloorConductor(content))
                    return null;
            }
            else if (content.ContentLife > 0 && content is not IBomb && (content is not IColoredMatchable colored || _targetColors.Contains(colored.Color)))
            {
                // Taken are contents with life that are no bombs and have either no colour or one
                // that a goal wants. If red is the only wanted colour, a blue chip is passed over
                // without ending the search, and the next content is tried.
                return content;
            }
        }
        return null;
    }

    private void OnSessionStart(ILevelSession session)
    {
        _targetColors.Clear();
        foreach (var goal in sessionInfoModule.CurrentSessionInfo!.GetGoals.OfType<ColorCollectionGoal>())
            _targetColors.UnionWith(goal.ColorTarget.Keys);
    }
}

/// <summary>Where a strike flies to, and the slot that it hits.</summary>
public readonly record struct Target(Slot Slot, Vector3 ViewCenter);
