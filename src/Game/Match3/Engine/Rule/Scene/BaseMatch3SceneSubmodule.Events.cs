using Orvat.DeveVudodad.Match3.Impl.Core;
using Orvat.DeveVudodad.Match3.Impl.Core.BlowWaves;
using Orvat.DeveVudodad.Match3.Impl.Core.Features.MatchThreeSwap;
using Orvat.DeveVudodad.Match3.Impl.Core.Items;
using Orvat.DeveVudodad.Match3.Impl.Core.Items.Bombs;
using Orvat.DeveVudodad.Match3.Impl.Core.Items.Chips;
using Orvat.DeveVudodad.Match3.Impl.Core.Items.Mixes;
using Orvat.DeveVudodad.Match3.Impl.Core.LevelGoals;
using Orvat.DeveVudodad.Match3.Impl.Core.Rules;

namespace Orvat.DeveVudodad.Match3.Impl;

/// <summary>What happens on the field, told to whoever listens: at once, in the order they came.</summary>
public abstract partial class BaseMatch3SceneSubmodule
{
    /// <summary>A plain list of handlers, which anyone may change.</summary>
    public Action<BaseLevelGoal>? OnGoalTargetsCountDecreases;

    public event Action<BaseSlotContent, HitInfo>? OnSlotContentDestroyedEffectStarted;
    public event Action<BaseSlotContent, HitInfo>? OnSlotContentDestroyed;
    public event Action<Slot, BaseSlotContent>? OnSlotContentDetached;
    public event Action<BlowWave>? OnStartBlowWave;
    public event Action<BlowWave>? OnStopBlowWave;
    public event Action<IExploder, Slot>? OnInitializeExploder;
    public event Action<IExploder>? OnExploderKill;
    public event Action<Slot, Slot>? OnInitializeExternalExploder;
    public event Action<Slot, Slot>? OnBeforeExplodeBombOnSwap;
    public event Action<BaseChip, BaseChip, BaseChipMix>? OnPrepareBombMix;
    public event Action<BaseChipMix>? OnKillBombMix;
    public event Action? OnShowLevelCompletePanel;
    public event Action<ILevelSession?>? OnFinalBlastStart;
    public event Action<ILevelSession?>? OnFinalBlastComplete;
    public event Action? OnFinalBlastSkip;
    public event Action<Vector2, object>? OnBombExplode;
    public event Action<NodeBombExploder>? OnNodeBombExplode;
    public event Action<NodeBombExploder, Slot>? OnNodeBombStartChargingSlot;
    public event Action<BoomerangExploder>? OnBoomerangExplode;
    public event Action<IReadOnlyList<BaseSlotContent>>? OnRainbowBombExplodeColorChips;
    public event Action<ILevelSession?>? OnFieldBecameIdle;
    public event Action<Solution>? OnBeforeExplodeSolution;
    public event Action<MatchData>? OnSolutionMatched;
    public event Action<PatternSolutionData.MatchType>? OnCombinationComplete;
    public event Action<Slot>? OnSlotTap;
    public event Action? OnMissClickField;
    public event Action<Slot, HitInfo>? OnSlotAttemptToHitNearby;
    public event Action<Slot, HitInfo>? OnHitReachSlotFloor;
    public event Action<BaseSlotContent>? OnContentTurnOn;
    public event Action<Slot, BaseSlotContent>? OnContentTurnOff;
    public event Action<Slot, HitInfo>? OnSlotBeforeHit;
    public event Action<Slot, HitInfo>? OnSlotAfterHit;
    public event Action<Slot, HitInfo>? OnSlotHitSuppressedByHiddenArea;
    public event Action<BaseSlotContent, HitInfo>? OnSlotContentIgnoreHit;
    public event Action<BaseSlotContent, HitInfo>? OnSlotContentPrepareToHit;
    public event Action<BaseSlotContent, HitInfo>? OnSlotContentReceiveDamage;
    public event Action<Slot, Slot>? OnSwapStarted;
    public event Action<Slot, Slot>? OnSwapFailed;
    public event Action<Slot, Slot>? OnSwapSuccess;
    public event Action<Slot, Slot>? OnSwapByMechanic;
    public event Action<Slot>? OnSlotPress;
    public event Action? OnLevelCreate;
    public event Action<BaseSlotContent, Slot>? OnContentAddedToField;
    public event Action<BaseSlotContent, Slot>? OnContentGenerated;
    public event Action<BaseChip, Slot, BaseChip>? OnChipScattered;
    public event Action<BaseSlotContent>? OnContentReplaced;
    public event Action<BaseSlotContent, Slot>? OnContentOpenFromLouvers;
    public event Action<BaseSlotContent, Slot>? OnDynamicSizeContentRemovedFromSlot;
    public event Action<BaseSlotContent, Slot>? OnCustomSlotTargetContentReachZeroContentLifeInSlot;
    public event Action? OnNoAvailableMovedViewHidden;
    public event Action? OnAllTargetsIsReached;
    public event Action<BaseLevelGoal>? OnTargetReached;
    public event Action<AffectTargetGoal>? OnAffectTargetGoalRealCountReachZero;
    public event Action<int, Int2>? OnBoosterUsed;
    public event Action<int>? OnAmuletSpawned;
    public event Action<BaseChip, Slot>? OnChipBeforeChangeParentSlotByFalling;
    public event Action<BaseChip>? OnChipStartLanding;
    public event Action<BaseHiddenArea>? OnHiddenAreaDestroyed;
    public event Action? OnExitLevel;
    public event Action<BaseSlotContent>? OnRecreateContent;
    public event Action? OnAllGoalsAddedToSessionInfo;
    public event Action<LevelDesign>? OnStartLevelFromLevelEditor;
    public event Action<ILevelSession?>? OnFieldCreated;
    public event Action? OnRemoveField;
    public event Action? OnLeaderBoardWindowOpen;
    public event Action? OnShowHud;
    public event Action? OnLevelReaction;
    public event Action? OnShuffle;
    public event Action<List<ExtraBonusSpawnData>>? OnSessionContinue;
    public event Action<BaseChip, BaseChip, int>? OnColorBombTargetsSelected;
    public event Action? OnUiDestroyed;

    public void InvokeAllTargetsIsReached()
    {
        match3Module.InvokeAllTargetsIsReached();
        OnAllTargetsIsReached?.Invoke();
        ShowLevelCompletePanel().Forget();
    }

    protected void InvokeShowLevelCompletePanel() => OnShowLevelCompletePanel?.Invoke();

    public void InvokeGoalTargetsCountDecreases(BaseLevelGoal goal) => OnGoalTargetsCountDecreases?.Invoke(goal);

    public virtual void InvokeSlotContentDestroyedEffectStarted(BaseSlotContent content, HitInfo hitInfo)
    {
        OnSlotContentDestroyedEffectStarted?.Invoke(content, hitInfo);
        if (OnBombExplode is not null && content is IBomb && content.ParentSlot.OrNone() is { } slot)
            OnBombExplode(slot.Transform.Position.To2D(), content);
    }

    public void InvokeSlotContentDestroyed(BaseSlotContent slotContent, HitInfo hitInfo) =>
        OnSlotContentDestroyed?.Invoke(slotContent, hitInfo);

    public void InvokeSlotContentDetached(Slot slot, BaseSlotContent slotContent) => OnSlotContentDetached?.Invoke(slot, slotContent);

    public void InvokeStartBlowWave(BlowWave wave) => OnStartBlowWave?.Invoke(wave);

    public void InvokeStopBlowWave(BlowWave wave) => OnStopBlowWave?.Invoke(wave);

    public void InvokeInitializeExploder(IExploder exploder, Slot exploderSlot) => OnInitializeExploder?.Invoke(exploder, exploderSlot);

    public void InvokeExploderKill(IExploder exploder) => OnExploderKill?.Invoke(exploder);

    public void InvokeInitializeExternalExploder(Slot initializerSlot, Slot exploderSlot) =>
        OnInitializeExternalExploder?.Invoke(initializerSlot, exploderSlot);

    public void InvokeBeforeExplodeBombOnSwap(Slot firstSlot, Slot secondSlot) => OnBeforeExplodeBombOnSwap?.Invoke(firstSlot, secondSlot);

    public void InvokePrepareBombMix(BaseChip firstChip, BaseChip secondChip, BaseChipMix chipMix) =>
        OnPrepareBombMix?.Invoke(firstChip, secondChip, chipMix);

    public void InvokeKillBombMix(BaseChipMix chipMix) => OnKillBombMix?.Invoke(chipMix);

    public virtual void InvokeFinalBlastStart()
    {
        OnFinalBlastStart?.Invoke(match3Module.LevelSession.Value);
        IsProcessSwapSuccessEnabled = false;
    }

    public void InvokeFinalBlastComplete() => OnFinalBlastComplete?.Invoke(match3Module.LevelSession.Value);

    public virtual void InvokeFinalBlastSkip() => OnFinalBlastSkip?.Invoke();

    public void InvokeNodeBombExplode(NodeBombExploder exploder) => OnNodeBombExplode?.Invoke(exploder);

    public void InvokeNodeBombStartChargingSlot(NodeBombExploder exploder, Slot targetSlot) =>
        OnNodeBombStartChargingSlot?.Invoke(exploder, targetSlot);

    public void InvokeBoomerangExplode(BoomerangExploder exploder) => OnBoomerangExplode?.Invoke(exploder);

    public void InvokeRainbowBombExplodeColorChips(IReadOnlyList<BaseSlotContent> colorChips) =>
        OnRainbowBombExplodeColorChips?.Invoke(colorChips);

    public void InvokeFieldBecameIdle()
    {
        OnFieldBecameIdle?.Invoke(match3Module.LevelSession.Value);
        if (_isWaitingForIdleField)
            OnLevelReaction?.Invoke();
        _isWaitingForIdleField = false;
    }

    public void InvokeBeforeExplodeSolution(Solution solution) => OnBeforeExplodeSolution?.Invoke(solution);

    public void InvokeSolutionMatched(MatchData matchData) => OnSolutionMatched?.Invoke(matchData);

    public void InvokeCombinationComplete(PatternSolutionData.MatchType matchType) => OnCombinationComplete?.Invoke(matchType);

    public void InvokeSlotTap(Slot slot) => OnSlotTap?.Invoke(slot);

    public void InvokeMissClickField() => OnMissClickField?.Invoke();

    public void InvokeSlotAttemptToHitNearby(Slot slot, HitInfo hitInfo) => OnSlotAttemptToHitNearby?.Invoke(slot, hitInfo);

    public void InvokeHitReachSlotFloor(Slot slot, HitInfo hitInfo) => OnHitReachSlotFloor?.Invoke(slot, hitInfo);

    public void InvokeContentTurnOn(BaseSlotContent baseSlotContent) => OnContentTurnOn?.Invoke(baseSlotContent);

    public void InvokeContentTurnOff(Slot slot, BaseSlotContent baseSlotContent) => OnContentTurnOff?.Invoke(slot, baseSlotContent);

    public void InvokeSlotBeforeHit(Slot targetSlot, HitInfo hitInfo) => OnSlotBeforeHit?.Invoke(targetSlot, hitInfo);

    public void InvokeSlotAfterHit(Slot targetSlot, HitInfo hitInfo) => OnSlotAfterHit?.Invoke(targetSlot, hitInfo);

    public void InvokeSlotHitSuppressedByHiddenArea(Slot targetSlot, HitInfo hitInfo) =>
        OnSlotHitSuppressedByHiddenArea?.Invoke(targetSlot, hitInfo);

    public void InvokeSlotContentIgnoreHit(BaseSlotContent content, HitInfo hitInfo) => OnSlotContentIgnoreHit?.Invoke(content, hitInfo);

    public void InvokeSlotContentPrepareToHit(BaseSlotContent content, HitInfo hitInfo) =>
        OnSlotContentPrepareToHit?.Invoke(content, hitInfo);

    public void InvokeSlotContentReceiveDamage(BaseSlotContent content, HitInfo hitInfo) =>
        OnSlotContentReceiveDamage?.Invoke(content, hitInfo);

    public void InvokeSwapStarted(Slot firstSlot, Slot secondSlot) => OnSwapStarted?.Invoke(firstSlot, secondSlot);

    public void InvokeSwapFailed(Slot firstSlot, Slot secondSlot) => OnSwapFailed?.Invoke(firstSlot, secondSlot);

    /// <summary>Counts the player's move. The next one ends the field's reaction to the former.</summary>
    public virtual void InvokeSwapSuccess(Slot firstSlot, Slot secondSlot)
    {
        OnSwapSuccess?.Invoke(firstSlot, secondSlot);
        if (!IsProcessSwapSuccessEnabled)
            return;
        if (match3Module.LevelSession.Value is { } session)
            session.Step++;
        if (_isWaitingForIdleField)
            OnLevelReaction?.Invoke();
        _isWaitingForIdleField = true;
    }

    public void InvokeSwapByMechanic(Slot firstSlot, Slot secondSlot) => OnSwapByMechanic?.Invoke(firstSlot, secondSlot);

    public void InvokeSlotPress(Slot slot) => OnSlotPress?.Invoke(slot);

    public void InvokeLevelCreate()
    {
        OnLevelCreateHandler();
        OnLevelCreate?.Invoke();
    }

    public void InvokeContentAddedToField(BaseSlotContent addedContent, Slot slot) => OnContentAddedToField?.Invoke(addedContent, slot);

    public void InvokeContentGenerated(BaseSlotContent generatedContent, Slot slot) => OnContentGenerated?.Invoke(generatedContent, slot);

    public void InvokeChipScattered(BaseChip chip, Slot slot, BaseChip prevChip) => OnChipScattered?.Invoke(chip, slot, prevChip);

    public void InvokeContentReplaced(BaseSlotContent content) => OnContentReplaced?.Invoke(content);

    public void InvokeContentOpenFromLouvers(BaseSlotContent slotContent, Slot slot) => OnContentOpenFromLouvers?.Invoke(slotContent, slot);

    public void InvokeDynamicSizeContentRemovedFromSlot(BaseSlotContent content, Slot slot) =>
        OnDynamicSizeContentRemovedFromSlot?.Invoke(content, slot);

    public void InvokeCustomSlotTargetContentReachZeroContentLifeInSlot(BaseSlotContent content, Slot slot) =>
        OnCustomSlotTargetContentReachZeroContentLifeInSlot?.Invoke(content, slot);

    public void InvokeTargetReached(BaseLevelGoal goal) => OnTargetReached?.Invoke(goal);

    public void InvokeAffectTargetGoalRealCountReachZero(AffectTargetGoal affectTargetGoal) =>
        OnAffectTargetGoalRealCountReachZero?.Invoke(affectTargetGoal);

    public void InvokeBoosterUsed(int tokenId, Int2 slotPosition) => OnBoosterUsed?.Invoke(tokenId, slotPosition);

    public void InvokeAmuletSpawned(int tokenId) => OnAmuletSpawned?.Invoke(tokenId);

    public void InvokeChipBeforeChangeParentSlotByFalling(BaseChip chip, Slot targetSlot) =>
        OnChipBeforeChangeParentSlotByFalling?.Invoke(chip, targetSlot);

    public void InvokeChipStartLanding(BaseChip chip) => OnChipStartLanding?.Invoke(chip);

    public void InvokeHiddenAreaDestroyed(BaseHiddenArea hiddenArea) => OnHiddenAreaDestroyed?.Invoke(hiddenArea);

    public void InvokeExitLevel()
    {
        IsExitingFromLevel = true;
        OnExitLevel?.Invoke();
    }

    public void InvokeRecreateModifier(BaseSlotContent slotContent) => OnRecreateContent?.Invoke(slotContent);

    public void InvokeOnAllGoalsAddedToSessionInfo()
    {
        OnAllGoalsAddedToSessionInfo?.Invoke();
        IsAllGoalsAddedToSessionInfo = true;
    }

    public void InvokeOnStartLevelFromLevelEditor(LevelDesign levelDesign) => OnStartLevelFromLevelEditor?.Invoke(levelDesign);

    public void InvokeFieldCreated()
    {
        _isWaitingForIdleField = false;
        IsFieldCreated = true;
        if (IsLevelPlayedFromLevelEditor)
        {
            IsLevelPlayedFromLevelEditor = false;
            SyncGoals();
            SubscribeToCounters();
        }
        OnFieldCreated?.Invoke(match3Module.LevelSession.Value);
    }

    public virtual void InvokeRemoveField()
    {
        IsAllGoalsAddedToSessionInfo = false;
        _sessionSubscriber?.Dispose();
        OnRemoveField?.Invoke();
    }

    public void InvokeLeaderBoardWindowOpen() => OnLeaderBoardWindowOpen?.Invoke();

    public void InvokeShuffle() => OnShuffle?.Invoke();

    public void InvokeColorBombTargetsSelected(BaseChip firstChip, BaseChip secondChip, int targetsCount) =>
        OnColorBombTargetsSelected?.Invoke(firstChip, secondChip, targetsCount);

    /// <summary>The colour chips that the bomb of a slot destroyed.</summary>
    public virtual void InvokeBombCollectedExplodeInfo(Slot slot, Dictionary<ItemColor, int> counts)
    {
    }

    /// <summary>No move is left.</summary>
    public virtual void InvokeNeedShuffle()
    {
    }

    protected void InvokeNoAvailableMovesHidden() => OnNoAvailableMovedViewHidden?.Invoke();

    protected void InvokeOnShowHud()
    {
        OnShowHud?.Invoke();
        match3Module.ShowBoostersUnlockPanels();
        match3Module.InvokeUserCanPlay();
        IsHudShown = true;
    }
}
