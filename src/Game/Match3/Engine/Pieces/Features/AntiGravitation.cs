/*
 * Turns the falling side of the slots that the level names, then takes out the ways on which chips
 * could fall for ever, and at last shows the wind. Setup works in that order because a circle can
 * be judged only when the slots have their final sides. The wind starts with the session: ShowWind
 * emits it at the generators, and Blow carries it on from slot to slot. The subscription to the
 * session's start is dropped both on kill and when the scene object is destroyed.
 */
using System.Collections;
using Orvat.Framework.OrvatTween;
using Orvat.Framework.OrvatTween.ValueObjects;

namespace Orvat.DeveVudodad.Match3.Impl.Core.Features.AntiGravitation;

/// <summary>Lets chips fall to other sides, and shows it by wind.</summary>
public sealed class AntiGravitation : BaseLevelExtension
{
    [Inject] private Slots _slots = null!;
    [Authored] private ParticleEffect? _windEffectTemplate = null;
    [Authored] private ITweenSequenceData? _windMoveTweenClip = null;
    [Authored] private float _delayBeforeShowWindEffect = 5;

    /// <summary>
    /// Also true when there is no session or no rule, so the wind then stops instead of blowing on.
    /// </summary>
    private bool IsTargetReached => SessionInfoModule.CurrentSessionInfo?.rule.OrNone() is not { TargetIsReached: false };

    public override void Setup(LevelExtensionInfo info)
    {
        var turned = new List<Slot>();
        foreach (var slot in _slots.All)
        {
            if (info.GetSlot(slot.position) is not { } entry)
                continue;
            // Only the first flagged side in the order of SideUtils.Straight counts; further flags
            // on the same slot are passed over.
            foreach (var side in SideUtils.Straight)
            {
                if (!entry[side.ToString()].Bool)
                    continue;
                SetFallingSide(slot, side);
                turned.Add(slot);
                break;
            }
        }
        // Goes backwards, so of two turned slots that feed each other the later one gives way, and
        // the earlier one may then keep its side.
        for (var last = turned.Count - 1; last >= 0; last--)
            BreakCircle(turned[last]);
        // Comes after the main sides are settled, and takes in slots that were not turned, since
        // their side ways may lead into turned ones.
        foreach (var slot in _slots.All)
            BreakCirclesAside(slot);
        if (_windEffectTemplate is not null)
            Match3Module.OnSessionStart += OnSessionStart;
    }

    protected override void OnKill()
    {
        base.OnKill();
        // Removing a handler that was never added does nothing, so this holds without a wind
        // effect too.
        Match3Module.OnSessionStart -= OnSessionStart;
    }

    /// <summary>A scene may go with its level still running.</summary>
    protected override void OnSceneObjectDestroyed()
    {
        Match3Module.OnSessionStart -= OnSessionStart;
        base.OnSceneObjectDestroyed();
    }

    private static void SetFallingSide(Slot slot, Side side)
    {
        slot.SetFallingSide(side);
        // The target slot follows from the side, so it has to be worked out again after the side
        // changes.
        slot.CalculateFallingSlot();
    }

    /// <summary>Chips would never come to rest where they fall back to where they came from.</summary>
    private static void BreakCircle(Slot slot)
    {
        if (!IsInCircle(slot))
            return;
        Log.Error($"The wind at {slot.position} lets chips fall in a circle, and is left out");
        // Falling down is tried first. If that still makes a circle, the slot stops falling
        // altogether.
        SetFallingSide(slot, Side.Bottom);
        if (IsInCircle(slot))
            slot.StopFalling();
    }

    /// <summary>Between slots whose chips fall to different sides, what goes aside from one could come back from the other.</summary>
    private static void BreakCirclesAside(Slot slot)
    {
        // Walks a copy, because entries are removed on the way. If a slot sends chips aside to a
        // neighbour that leads back to it, that side way goes, but the main side stays.
        foreach (var (side, target) in slot.falling.ToArray())
            if (side != slot.MainFallingSide && target.Exists() && CanFallTo(target, slot))
                slot.falling.Remove(side);
    }

    private static bool CanFallTo(Slot from, Slot to)
    {
        // A breadth-first search along the falling ways that are not blocked. Slots already
        // reached are not queued again, so it ends even where the ways form a loop.
        var reached = new HashSet<Slot> { from };
        var open = new Queue<Slot>(reached);
        while (open.TryDequeue(out var slot))
            foreach (var (side, next) in slot.falling)
                if (next.Exists() && !slot.IsMovementBlockedFromSide(side) && reached.Add(next))
                    open.Enqueue(next);
        return reached.Contains(to);
    }

    /// <summary>
    /// Looks one step ahead only: a slot with no target on its main side is in no circle.
    /// </summary>
    private static bool IsInCircle(Slot slot) => slot.falling.GetValueOrDefault(slot.MainFallingSide).OrNone()?.IsAbove(slot) == true;

    private void OnSessionStart(ILevelSession session) => StartRoutine(ShowWind());

    private IEnumerator ShowWind()
    {
        while (!IsTargetReached)
        {
            yield return new WaitSeconds(_delayBeforeShowWindEffect);
            // The target may have been reached during the wait, and no new wind should start then.
            if (IsTargetReached)
                yield break;
            foreach (var slot in _slots.All)
                if (slot.IsGenerator && Content.EmitEffectAndPlay(_windEffectTemplate, Transform, slot.Transform.Position) is { } wind)
                    Blow(wind, slot);
        }
    }

    /// <summary>From slot to slot as chips would fall, until the wind leaves the field.</summary>
    private void Blow(ParticleEffect wind, Slot from)
    {
        // Each further step is called when a tween ends, and the effect may be gone by then.
        if (!wind.Exists())
            return;
        // The next slot is found by position alone. Where the field has none, or no clip is set,
        // the wind ends here.
        if (_windMoveTweenClip is null || !_slots.TryGetSlot(from.position + SideUtils.ToInt2(from.MainFallingSide), out var next))
        {
            // What it took along comes down first.
            wind.StopEmittingForParticleSystems();
            return;
        }
        // The same clip serves each step, so its start and end are written anew before a sequence
        // is created from it.
        if (_windMoveTweenClip.GetValueObject<TweenVector3FromValueObject>() is { } start)
            start.From = from.Transform.Position;
        if (_windMoveTweenClip.GetValueObject<TweenVector3ToValueObject>() is { } end)
            end.To = next.Transform.Position;
        // The end of one tween starts the step from the next slot, so the wind crosses the field
        // as a chain of tweens.
        _windMoveTweenClip.CreateTweenSequence(wind.Transform).OnComplete(() => Blow(wind, next)).Play(0);
    }
}
