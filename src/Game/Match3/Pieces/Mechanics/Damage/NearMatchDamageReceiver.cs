using System.Diagnostics.CodeAnalysis;
using Orvat.DeveVudodad.Match3.Impl;
using Orvat.DeveVudodad.Match3.Impl.Core;
using Orvat.DeveVudodad.Match3.Impl.Core.Features.MatchThreeSwap;
using Orvat.DeveVudodad.Match3.Impl.Core.Items;
using Orvat.DeveVudodad.Match3.Impl.Core.Items.Bombs;
using Orvat.DeveVudodad.Match3.Impl.Core.Items.Chips;

namespace Orvat.HollinOfUsko.Match3.Impl;

/// <summary>Lets a content take damage from chips that are matched beside it.</summary>
public class NearMatchDamageReceiver : BaseMechanicLogic
{
    private readonly HashSet<Slot> _damagedSlots = [];
    [Inject] private BaseMatch3SceneSubmodule _match3SceneSubmodule = null!;
    [Inject] private IMatch3SessionInfoModule _sessionInfoModule = null!;

    /// <summary>A content of several slots is hit in each of them that the damage touches, otherwise once.</summary>
    [Authored] private bool _isEveryNearSlotGetDamageFromMatch = false;

    protected override void OnEnable()
    {
        _match3SceneSubmodule.OnBeforeExplodeSolution += OnBeforeExplodeSolution;
        _match3SceneSubmodule.OnRainbowBombExplodeColorChips += TakeDamageFrom;
        _match3SceneSubmodule.OnSlotAttemptToHitNearby += OnSlotAttemptToHitNearby;
    }

    protected override void OnDisable()
    {
        _match3SceneSubmodule.OnBeforeExplodeSolution -= OnBeforeExplodeSolution;
        _match3SceneSubmodule.OnRainbowBombExplodeColorChips -= TakeDamageFrom;
        _match3SceneSubmodule.OnSlotAttemptToHitNearby -= OnSlotAttemptToHitNearby;
    }

    protected virtual bool CanContentDestroyingDamageSlotContent(BaseSlotContent content) =>
        content is BaseChip { IsHittingVulnerableToNearMatchContents: true };

    protected virtual void OnBeforeExplodeSolution(Solution solution) => TakeDamageFrom(solution.Contents);

    private void TakeDamageFrom(IReadOnlyList<BaseSlotContent> destroyed)
    {
        if (!CanTakeDamage(out var ownSlot))
            return;
        var hit = HitInfo.Empty;
        foreach (var content in destroyed)
        {
            if (content == SlotContent || content is IBomb || !CanContentDestroyingDamageSlotContent(content))
                continue;
            if (content.ParentSlot.OrNone() is not { } slot || slot == ownSlot || !IsNear(slot))
                continue;
            hit = CreateHit(slot);
            if (!_isEveryNearSlotGetDamageFromMatch)
            {
                ownSlot.HitAndShowScoreEffect(hit, null);
                return;
            }
            AddDamagedSlotsBeside(slot);
        }
        HitDamagedSlots(hit);
    }

    private void OnSlotAttemptToHitNearby(Slot slot, HitInfo hit)
    {
        // Otherwise damage beside would go on from neighbour to neighbour.
        if ((hit.Reason & (HitReason.AbsoluteExplosion | HitReason.Near)) != HitReason.AbsoluteExplosion)
            return;
        if (!CanTakeDamage(out var ownSlot) || !IsNear(slot))
            return;
        if (!_isEveryNearSlotGetDamageFromMatch)
        {
            ownSlot.HitAndShowScoreEffect(CreateHit(slot), null);
            return;
        }
        AddDamagedSlotsBeside(slot);
        HitDamagedSlots(CreateHit(slot));
    }

    /// <summary>The next hit on the slot would reach the content, and do something to it.</summary>
    private bool CanTakeDamage([NotNullWhen(true)] out Slot? slot)
    {
        slot = SlotContent?.ParentSlot.OrNone();
        return slot is not null
            && SlotContent is { IsDestroying: false } and not ITurnOffAble { IsTurnedOn: false }
            && !IsCovered(slot)
            && slot.GetCurrentContentForHit(isAfterReservedDamage: true, isAfterBoomerangsStrikes: false) == SlotContent;
    }

    private bool IsCovered(Slot slot) => SlotContent switch
    {
        IOverBlockContent => false,
        BaseBlock => slot.OverBlockContent is not null,
        BaseChip => slot.OverBlockContent is not null || slot.Block is not null,
        _ => true,
    };

    /// <summary>Each content knows best how far it reaches.</summary>
    private bool IsNear(Slot slot) => SlotContent!.FourSideDistanceTo(slot.position) <= 1;

    private HitInfo CreateHit(Slot killer) =>
        new(_sessionInfoModule.CurrentSessionInfo?.rule?.MatchDate ?? 0, HitReason.Near, killer, ignoreLastMatchDate: true);

    private void AddDamagedSlotsBeside(Slot slot)
    {
        foreach (var side in SideUtils.Straight)
            if (slot[side].OrNone() is { } neighbour && neighbour.IsContainsContent(SlotContent!))
                _damagedSlots.Add(neighbour);
    }

    private void HitDamagedSlots(HitInfo hit)
    {
        Slot[] slots = [.. _damagedSlots];
        _damagedSlots.Clear();
        foreach (var slot in slots)
            slot.HitAndShowScoreEffect(hit, null);
    }
}
