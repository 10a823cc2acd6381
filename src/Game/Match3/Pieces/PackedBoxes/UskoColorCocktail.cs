using System.Collections;
using Orvat.DeveVudodad.Match3.Impl;
using Orvat.DeveVudodad.Match3.Impl.Core;
using Orvat.DeveVudodad.Match3.Impl.Core.Features.MatchThreeSwap;
using Orvat.DeveVudodad.Match3.Impl.Core.Items;
using Orvat.DeveVudodad.Match3.Impl.Core.Items.Bombs;
using Orvat.DeveVudodad.Match3.Impl.Core.Items.Chips;

namespace Orvat.HollinOfUsko.Match3.Impl;

/// <summary>Each of its items goes by a match of its colour beside the box. Explosions take them in turn.</summary>
public sealed class UskoColorCocktail : PackedBox
{
    private const int COCKTAILS_ELEMENTS_COUNT = 4;

    private static readonly string[] Colors =
        [LevelItemAttributes.COLOR_1, LevelItemAttributes.COLOR_2, LevelItemAttributes.COLOR_3, LevelItemAttributes.COLOR_4];

    /// <summary>Slots whose chips hit by their colour.</summary>
    private readonly Dictionary<Slot, ItemColor> _colorKillers = [];

    /// <summary>What the hits that have begun will take out.</summary>
    private readonly Dictionary<HitInfo, ColoredSlotContentSkeletalViewWithHitAffectAnimation> _reservedForDestroyElements = [];

    [Authored] private ColoredSlotContentSkeletalViewWithHitAffectAnimation[] _cocktailElements = [];

    public override float ChangeLayerDuration => M3Settings.HitSecondStageDuration;

    protected override IReadOnlyList<BaseSlotContentView> Items => _cocktailElements;

    private bool IsNextToBeHit =>
        !IsDestroying && ParentSlot?.GetCurrentContentForHit(isAfterReservedDamage: true, isAfterBoomerangsStrikes: false) == this;

    public override int GetLayerCount() => COCKTAILS_ELEMENTS_COUNT;

    public override void OnSetupByContentInfo(Slot slot, SlotContentData info)
    {
        if (_cocktailElements.Length != COCKTAILS_ELEMENTS_COUNT)
        {
            Log.Exception(new InvalidOperationException(
                $"#UskoColorCocktail# unable to SetupByContentInfo because _cocktailElements.Length != COCKTAILS_ELEMENTS_COUNT({COCKTAILS_ELEMENTS_COUNT})"));
            Layer = 0;
            return;
        }
        BackgroundBox.OnSetupByContentInfo(this, slot, info);
        for (var i = 0; i < _cocktailElements.Length; i++)
        {
            var element = new SlotContentData("", SlotContentData.Type.Block);
            element[LevelItemAttributes.COLOR].ItemColor = info[Colors[i]].ItemColor;
            _cocktailElements[i].OnSetupByContentInfo(this, slot, element);
        }
        Match3SceneSubmodule.OnBeforeExplodeSolution += OnBeforeExplodeSolution;
        Match3SceneSubmodule.OnSlotContentPrepareToHit += OnSlotContentPrepareToHit;
        Match3SceneSubmodule.OnSlotAttemptToHitNearby += OnSlotAttemptToHitNearby;
    }

    public override SlotContentData GetSlotContentData(Slot fromSlot)
    {
        var data = base.GetSlotContentData(fromSlot);
        for (var i = 0; i < _cocktailElements.Length; i++)
            (data[Colors[i]].ItemColor, data[Colors[i]].Bool) = (_cocktailElements[i].Color, IsPresent(_cocktailElements[i]));
        return data;
    }

    /// <summary>A match of the colour would still take something out.</summary>
    public bool IsColorWanted(ItemColor color) => Array.Exists(_cocktailElements, element => IsFree(element) && element.Color == color);

    public override void OnChangeLayer(int layer) => SoundModule.PlaySound(_layerDownSound);

    public override IEnumerator StartHit(HitInfo hit, Slot slot, bool isForceDestroyHit)
    {
        if (GetDamagedByHitColorCocktailElement(hit) is not { } element)
        {
            if (Layer > 0)
                IsMarkedForDestroy = false;
            yield break;
        }
        var life = Life;
        _reservedForDestroyElements[hit] = element;
        try
        {
            yield return base.StartHit(hit, slot, isForceDestroyHit);
        }
        finally
        {
            if (life == Life)
                _reservedForDestroyElements.Remove(hit);
        }
    }

    protected override void PlayHitFirstStage(HitInfo hit, Slot slot)
    {
        base.PlayHitFirstStage(hit, slot);
        ShowHit(_reservedForDestroyElements.GetValueOrDefault(hit));
    }

    protected override IEnumerator ApplyHit(HitInfo hit, Slot slot, double startHitTime, bool isForceDestroyHit)
    {
        if (!_reservedForDestroyElements.Remove(hit, out var element))
            return ApplyEmptyHit(hit, startHitTime);
        TakeOut(element);
        return base.ApplyHit(hit, slot, startHitTime, isForceDestroyHit);
    }

    protected override void OnKill()
    {
        Match3SceneSubmodule.OnBeforeExplodeSolution -= OnBeforeExplodeSolution;
        Match3SceneSubmodule.OnSlotContentPrepareToHit -= OnSlotContentPrepareToHit;
        Match3SceneSubmodule.OnSlotAttemptToHitNearby -= OnSlotAttemptToHitNearby;
        _colorKillers.Clear();
        _reservedForDestroyElements.Clear();
        base.OnKill();
    }

    private bool IsFree(ColoredSlotContentSkeletalViewWithHitAffectAnimation element) =>
        IsPresent(element) && !_reservedForDestroyElements.ContainsValue(element);

    private ColoredSlotContentSkeletalViewWithHitAffectAnimation? GetDamagedByHitColorCocktailElement(HitInfo hit)
    {
        var isColorHit = (hit.Reason & HitReason.Near) != 0 && hit.Killer is not null && _colorKillers.ContainsKey(hit.Killer);
        return Array.Find(_cocktailElements, element => IsFree(element) && (!isColorHit || element.Color == _colorKillers[hit.Killer!]));
    }

    /// <summary>However many of its chips lie beside the box, a match takes one item out.</summary>
    private void OnBeforeExplodeSolution(Solution solution)
    {
        if (!IsNextToBeHit)
            return;
        foreach (var content in solution.Contents)
            if (IsWantedBeside(content, out var slot, out var color))
            {
                HitByColor(slot, color, ignoreLastMatchDate: true);
                return;
            }
    }

    private void OnSlotContentPrepareToHit(BaseSlotContent victim, HitInfo hit)
    {
        // Otherwise damage beside would go on from neighbour to neighbour.
        if ((hit.Reason & (HitReason.AbsoluteExplosion | HitReason.Near)) == HitReason.AbsoluteExplosion
            && IsWantedBeside(victim, out var slot, out var color) && IsNextToBeHit)
            HitByColor(slot, color, ignoreLastMatchDate: false);
    }

    private void OnSlotAttemptToHitNearby(Slot slot, HitInfo hit)
    {
        if ((hit.Reason & HitReason.Near) != 0 || (hit.Reason & (HitReason.Matching | HitReason.AbsoluteExplosion)) == 0)
            return;
        if (IsNextToBeHit && FourSideDistanceTo(slot.position) <= 1)
            ParentSlot!.HitAndShowScoreEffect(hit with { IgnoreLastMatchDate = true }, null);
    }

    private bool IsWantedBeside(BaseSlotContent? content, out Slot slot, out ItemColor color)
    {
        slot = content?.ParentSlot.OrNone()!;
        color = content is ColorChip { IsHittingVulnerableToNearMatchContents: true } and not IBomb and ColorChip chip ? chip.Color : ItemColor.Unknown;
        return slot is not null && ParentSlot is not null && FourSideDistanceTo(slot.position) <= 1 && IsColorWanted(color);
    }

    private void HitByColor(Slot killer, ItemColor color, bool ignoreLastMatchDate)
    {
        _colorKillers[killer] = color;
        var matchDate = SessionInfoModule.CurrentSessionInfo?.rule?.MatchDate ?? 0;
        ParentSlot!.HitAndShowScoreEffect(new HitInfo(matchDate, HitReason.Near, killer, ignoreLastMatchDate), null);
    }
}
