/*
 * Relays what happens on the field: a caller uses an Invoke method, which hands the handlers of
 * one event to Guarded.Tell. Some methods also change state kept in the other half of the class,
 * and there the order of telling and changing matters. InvokeSwapSuccess and InvokeFieldBecameIdle
 * share _isWaitingForIdleField, through which a counted move leads to OnLevelReaction.
 * InvokeLevelCreate opens the counting of swaps and InvokeFinalBlastStart closes it.
 * InvokeFieldCreated and InvokeRemoveField mark the limits of one field's life.
 */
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

    /// <summary>
    /// Comes before OnBombExplode when the content is a bomb.
    /// </summary>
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
    /// <summary>
    /// The session is null if the module has none at that moment, so handlers must be ready for
    /// null. The same holds for OnFinalBlastComplete, OnFieldBecameIdle and OnFieldCreated.
    /// </summary>
    public event Action<ILevelSession?>? OnFinalBlastStart;
    public event Action<ILevelSession?>? OnFinalBlastComplete;
    public event Action? OnFinalBlastSkip;
    /// <summary>
    /// Carries the bomb's position on the plane and the bomb content itself, typed as object.
    /// </summary>
    public event Action<Vector2, object>? OnBombExplode;
    public event Action<NodeBombExploder>? OnNodeBombExplode;
    public event Action<NodeBombExploder, Slot>? OnNodeBombStartChargingSlot;
    public event Action<BoomerangExploder>? OnBoomerangExplode;
    public event Action<IReadOnlyList<BaseSlotContent>>? OnRainbowBombExplodeColorChips;
    public event Action<ILevelSession?>? OnFieldBecameIdle;
    /// <summary>
    /// Solution is a struct, so a handler gets a copy: properties it sets there don't reach the
    /// caller, but the contents are shared objects.
    /// </summary>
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
    /// <summary>
    /// Told for swaps that are not counted as well, and before the session's Step goes up.
    /// </summary>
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
    /// <summary>
    /// Raised by InvokeNoAvailableMovesHidden, which a search for the event's exact name would
    /// miss.
    /// </summary>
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
    /// <summary>
    /// Raised by InvokeRecreateModifier.
    /// </summary>
    public event Action<BaseSlotContent>? OnRecreateContent;
    public event Action? OnAllGoalsAddedToSessionInfo;
    public event Action<LevelDesign>? OnStartLevelFromLevelEditor;
    public event Action<ILevelSession?>? OnFieldCreated;
    public event Action? OnRemoveField;
    public event Action? OnLeaderBoardWindowOpen;
    public event Action? OnShowHud;
    /// <summary>
    /// Has no Invoke method of its own. It is told when the field comes to rest after a counted
    /// move, or at the next counted move if that is earlier.
    /// </summary>
    public event Action? OnLevelReaction;
    public event Action? OnShuffle;
    /// <summary>
    /// Raised by AddExtraBonuses, and not for an empty list.
    /// </summary>
    public event Action<List<ExtraBonusSpawnData>>? OnSessionContinue;
    /// <summary>
    /// The second chip may be null; the number is the count of targets.
    /// </summary>
    public event Action<BaseChip, BaseChip?, int>? OnColorBombTargetsSelected;
    /// <summary>
    /// Raised by DestroyLevelUi in the other half of the class.
    /// </summary>
    public event Action? OnUiDestroyed;

    /// <summary>
    /// The module hears first, then the listeners, and the panel starts last, so both know of the
    /// win before the panel runs.
    /// </summary>
    public void InvokeAllTargetsIsReached()
    {
        match3Module.InvokeAllTargetsIsReached();
        Guarded.Tell(OnAllTargetsIsReached);
        // Not awaited: the method returns while the panel may still be running.
        ShowLevelCompletePanel().Forget();
    }

    /// <summary>
    /// Open to derived scenes alone. InvokeAllTargetsIsReached doesn't raise this event itself; the
    /// code that shows the panel has to call it.
    /// </summary>
    protected void InvokeShowLevelCompletePanel() => Guarded.Tell(OnShowLevelCompletePanel);

    /// <summary>
    /// Delegates are immutable, so a handler added or removed during the call counts from the next
    /// call on.
    /// </summary>
    public void InvokeGoalTargetsCountDecreases(BaseLevelGoal goal) => Guarded.Tell(OnGoalTargetsCountDecreases, goal);

    public virtual void InvokeSlotContentDestroyedEffectStarted(BaseSlotContent content, HitInfo hitInfo)
    {
        Guarded.Tell(OnSlotContentDestroyedEffectStarted, content, hitInfo);
        // The position comes from the parent slot, so a bomb without one is not reported. Testing
        // the event first saves the work when nobody listens.
        if (OnBombExplode is not null && content is IBomb && content.ParentSlot.OrNone() is { } slot)
            Guarded.Tell(OnBombExplode, slot.Transform.Position.To2D(), content);
    }

    /// <summary>
    /// Tells the destruction alone. The bomb event belongs to the start of the effect, so a bomb is
    /// not reported a second time here.
    /// </summary>
    public void InvokeSlotContentDestroyed(BaseSlotContent slotContent, HitInfo hitInfo) =>
        Guarded.Tell(OnSlotContentDestroyed, slotContent, hitInfo);

    /// <summary>
    /// The slot is passed on its own, so listeners need not rely on the content's ParentSlot at
    /// this moment.
    /// </summary>
    public void InvokeSlotContentDetached(Slot slot, BaseSlotContent slotContent) => Guarded.Tell(OnSlotContentDetached, slot, slotContent);

    public void InvokeStartBlowWave(BlowWave wave) => Guarded.Tell(OnStartBlowWave, wave);

    public void InvokeStopBlowWave(BlowWave wave) => Guarded.Tell(OnStopBlowWave, wave);

    public void InvokeInitializeExploder(IExploder exploder, Slot exploderSlot) => Guarded.Tell(OnInitializeExploder, exploder, exploderSlot);

    public void InvokeExploderKill(IExploder exploder) => Guarded.Tell(OnExploderKill, exploder);

    /// <summary>
    /// Both arguments are slots, so the compiler won't notice if they are exchanged: the
    /// initializer comes first, the exploder second.
    /// </summary>
    public void InvokeInitializeExternalExploder(Slot initializerSlot, Slot exploderSlot) =>
        Guarded.Tell(OnInitializeExternalExploder, initializerSlot, exploderSlot);

    public void InvokeBeforeExplodeBombOnSwap(Slot firstSlot, Slot secondSlot) => Guarded.Tell(OnBeforeExplodeBombOnSwap, firstSlot, secondSlot);

    public void InvokePrepareBombMix(BaseChip firstChip, BaseChip secondChip, BaseChipMix chipMix) =>
        Guarded.Tell(OnPrepareBombMix, firstChip, secondChip, chipMix);

    public void InvokeKillBombMix(BaseChipMix chipMix) => Guarded.Tell(OnKillBombMix, chipMix);

    /// <summary>
    /// Overrides should call this version, or swaps during the blast go on being counted as moves.
    /// </summary>
    public virtual void InvokeFinalBlastStart()
    {
        Guarded.Tell(OnFinalBlastStart, match3Module.LevelSession.Value);
        // Changed after the telling, so handlers of OnFinalBlastStart still see the former value.
        // OnLevelCreateHandler turns it on again for the next level.
        IsProcessSwapSuccessEnabled = false;
    }

    /// <summary>
    /// Leaves swap counting off; the end of the blast does not give moves back to the player.
    /// </summary>
    public void InvokeFinalBlastComplete() => Guarded.Tell(OnFinalBlastComplete, match3Module.LevelSession.Value);

    /// <summary>
    /// The base version tells listeners and changes no state, so stopping the blast is up to them
    /// or to an override.
    /// </summary>
    public virtual void InvokeFinalBlastSkip() => Guarded.Tell(OnFinalBlastSkip);

    public void InvokeNodeBombExplode(NodeBombExploder exploder) => Guarded.Tell(OnNodeBombExplode, exploder);

    public void InvokeNodeBombStartChargingSlot(NodeBombExploder exploder, Slot targetSlot) =>
        Guarded.Tell(OnNodeBombStartChargingSlot, exploder, targetSlot);

    public void InvokeBoomerangExplode(BoomerangExploder exploder) => Guarded.Tell(OnBoomerangExplode, exploder);

    public void InvokeRainbowBombExplodeColorChips(IReadOnlyList<BaseSlotContent> colorChips) =>
        Guarded.Tell(OnRainbowBombExplodeColorChips, colorChips);

    public void InvokeFieldBecameIdle()
    {
        // Listeners hear of the rest first and of the reaction second. The reaction is told only
        // if a counted move is pending: after one swap, the first rest tells it and a second rest
        // does not.
        Guarded.Tell(OnFieldBecameIdle, match3Module.LevelSession.Value);
        if (_isWaitingForIdleField)
            Guarded.Tell(OnLevelReaction);
        _isWaitingForIdleField = false;
    }

    public void InvokeBeforeExplodeSolution(Solution solution) => Guarded.Tell(OnBeforeExplodeSolution, solution);

    /// <summary>
    /// Takes the kind of data that Solution.GetMatchData makes, a description apart from the
    /// solution.
    /// </summary>
    public void InvokeSolutionMatched(MatchData matchData) => Guarded.Tell(OnSolutionMatched, matchData);

    public void InvokeCombinationComplete(PatternSolutionData.MatchType matchType) => Guarded.Tell(OnCombinationComplete, matchType);

    public void InvokeSlotTap(Slot slot) => Guarded.Tell(OnSlotTap, slot);

    public void InvokeMissClickField() => Guarded.Tell(OnMissClickField);

    public void InvokeSlotAttemptToHitNearby(Slot slot, HitInfo hitInfo) => Guarded.Tell(OnSlotAttemptToHitNearby, slot, hitInfo);

    public void InvokeHitReachSlotFloor(Slot slot, HitInfo hitInfo) => Guarded.Tell(OnHitReachSlotFloor, slot, hitInfo);

    public void InvokeContentTurnOn(BaseSlotContent baseSlotContent) => Guarded.Tell(OnContentTurnOn, baseSlotContent);

    public void InvokeContentTurnOff(Slot slot, BaseSlotContent baseSlotContent) => Guarded.Tell(OnContentTurnOff, slot, baseSlotContent);

    /// <summary>
    /// Nothing here ties this to InvokeSlotAfterHit; the caller has to keep the two around the hit.
    /// </summary>
    public void InvokeSlotBeforeHit(Slot targetSlot, HitInfo hitInfo) => Guarded.Tell(OnSlotBeforeHit, targetSlot, hitInfo);

    public void InvokeSlotAfterHit(Slot targetSlot, HitInfo hitInfo) => Guarded.Tell(OnSlotAfterHit, targetSlot, hitInfo);

    public void InvokeSlotHitSuppressedByHiddenArea(Slot targetSlot, HitInfo hitInfo) =>
        Guarded.Tell(OnSlotHitSuppressedByHiddenArea, targetSlot, hitInfo);

    public void InvokeSlotContentIgnoreHit(BaseSlotContent content, HitInfo hitInfo) => Guarded.Tell(OnSlotContentIgnoreHit, content, hitInfo);

    public void InvokeSlotContentPrepareToHit(BaseSlotContent content, HitInfo hitInfo) =>
        Guarded.Tell(OnSlotContentPrepareToHit, content, hitInfo);

    public void InvokeSlotContentReceiveDamage(BaseSlotContent content, HitInfo hitInfo) =>
        Guarded.Tell(OnSlotContentReceiveDamage, content, hitInfo);

    public void InvokeSwapStarted(Slot firstSlot, Slot secondSlot) => Guarded.Tell(OnSwapStarted, firstSlot, secondSlot);

    public void InvokeSwapFailed(Slot firstSlot, Slot secondSlot) => Guarded.Tell(OnSwapFailed, firstSlot, secondSlot);

    /// <summary>Counts the player's move. The next one ends the field's reaction to the former.</summary>
    public virtual void InvokeSwapSuccess(Slot firstSlot, Slot secondSlot)
    {
        // Comes before the check below, so listeners also learn of swaps made while counting is
        // off, such as after the final blast has started.
        Guarded.Tell(OnSwapSuccess, firstSlot, secondSlot);
        if (!IsProcessSwapSuccessEnabled)
            return;
        // Without a session there is no Step to raise, but the move still waits for its reaction
        // below.
        if (match3Module.LevelSession.Value is { } session)
            session.Step++;
        // The former move's reaction has not been told yet, so it is told now. Two swaps before
        // the field rests give one reaction at the second swap and one at rest.
        if (_isWaitingForIdleField)
            Guarded.Tell(OnLevelReaction);
        _isWaitingForIdleField = true;
    }

    /// <summary>
    /// Neither raises Step nor waits for a reaction, so a swap reported here doesn't count as the
    /// player's move.
    /// </summary>
    public void InvokeSwapByMechanic(Slot firstSlot, Slot secondSlot) => Guarded.Tell(OnSwapByMechanic, firstSlot, secondSlot);

    public void InvokeSlotPress(Slot slot) => Guarded.Tell(OnSlotPress, slot);

    public void InvokeLevelCreate()
    {
        // Runs before the event so that listeners find the scene prepared, with swap counting
        // already on.
        OnLevelCreateHandler();
        Guarded.Tell(OnLevelCreate);
    }

    public void InvokeContentAddedToField(BaseSlotContent addedContent, Slot slot) => Guarded.Tell(OnContentAddedToField, addedContent, slot);

    public void InvokeContentGenerated(BaseSlotContent generatedContent, Slot slot) => Guarded.Tell(OnContentGenerated, generatedContent, slot);

    /// <summary>
    /// Both chips have related types, so mind the order: the new chip first, prevChip last.
    /// </summary>
    public void InvokeChipScattered(BaseChip chip, Slot slot, BaseChip prevChip) => Guarded.Tell(OnChipScattered, chip, slot, prevChip);

    public void InvokeContentReplaced(BaseSlotContent content) => Guarded.Tell(OnContentReplaced, content);

    public void InvokeContentOpenFromLouvers(BaseSlotContent slotContent, Slot slot) => Guarded.Tell(OnContentOpenFromLouvers, slotContent, slot);

    public void InvokeDynamicSizeContentRemovedFromSlot(BaseSlotContent content, Slot slot) =>
        Guarded.Tell(OnDynamicSizeContentRemovedFromSlot, content, slot);

    public void InvokeCustomSlotTargetContentReachZeroContentLifeInSlot(BaseSlotContent content, Slot slot) =>
        Guarded.Tell(OnCustomSlotTargetContentReachZeroContentLifeInSlot, content, slot);

    public void InvokeTargetReached(BaseLevelGoal goal) => Guarded.Tell(OnTargetReached, goal);

    public void InvokeAffectTargetGoalRealCountReachZero(AffectTargetGoal affectTargetGoal) =>
        Guarded.Tell(OnAffectTargetGoalRealCountReachZero, affectTargetGoal);

    /// <summary>
    /// Gives the cell's position rather than the slot, so a listener that needs the slot must look
    /// it up.
    /// </summary>
    public void InvokeBoosterUsed(int tokenId, Int2 slotPosition) => Guarded.Tell(OnBoosterUsed, tokenId, slotPosition);

    public void InvokeAmuletSpawned(int tokenId) => Guarded.Tell(OnAmuletSpawned, tokenId);

    public void InvokeChipBeforeChangeParentSlotByFalling(BaseChip chip, Slot targetSlot) =>
        Guarded.Tell(OnChipBeforeChangeParentSlotByFalling, chip, targetSlot);

    public void InvokeChipStartLanding(BaseChip chip) => Guarded.Tell(OnChipStartLanding, chip);

    public void InvokeHiddenAreaDestroyed(BaseHiddenArea hiddenArea) => Guarded.Tell(OnHiddenAreaDestroyed, hiddenArea);

    public void InvokeExitLevel()
    {
        // Set before the telling, so that handlers can already see the exit.
        // OnLoadSceneCompleteHandler clears it.
        IsExitingFromLevel = true;
        Guarded.Tell(OnExitLevel);
    }

    public void InvokeRecreateModifier(BaseSlotContent slotContent) => Guarded.Tell(OnRecreateContent, slotContent);

    public void InvokeOnAllGoalsAddedToSessionInfo()
    {
        Guarded.Tell(OnAllGoalsAddedToSessionInfo);
        // Set after the telling, so handlers that read it still see the former value.
        // InvokeRemoveField clears it.
        IsAllGoalsAddedToSessionInfo = true;
    }

    public void InvokeOnStartLevelFromLevelEditor(LevelDesign levelDesign) => Guarded.Tell(OnStartLevelFromLevelEditor, levelDesign);

    public void InvokeFieldCreated()
    {
        // A new field has no move behind it. A wait left from the former field would otherwise
        // give a reaction at the first rest.
        _isWaitingForIdleField = false;
        IsFieldCreated = true;
        if (IsLevelPlayedFromLevelEditor)
        {
            // Used up at once: a field created later skips this step unless the flag is set again.
            IsLevelPlayedFromLevelEditor = false;
            // Goals and counters are linked here because an editor level needs its session info
            // and level session joined once the field exists.
            SyncGoals();
            SubscribeToCounters();
        }
        // Told last, so listeners find the flags set and an editor level's counters linked.
        Guarded.Tell(OnFieldCreated, match3Module.LevelSession.Value);
    }

    public virtual void InvokeRemoveField()
    {
        IsAllGoalsAddedToSessionInfo = false;
        // Cut before the listeners run, so counter changes they cause no longer reach the level
        // session. The object may be disposed again later, which CompositeDisposable allows.
        _sessionSubscriber?.Dispose();
        Guarded.Tell(OnRemoveField);
    }

    public void InvokeLeaderBoardWindowOpen() => Guarded.Tell(OnLeaderBoardWindowOpen);

    public void InvokeShuffle() => Guarded.Tell(OnShuffle);

    /// <summary>
    /// Both chips go through unchanged, the second one being null when there is none.
    /// </summary>
    public void InvokeColorBombTargetsSelected(BaseChip firstChip, BaseChip? secondChip, int targetsCount) =>
        Guarded.Tell(OnColorBombTargetsSelected, firstChip, secondChip, targetsCount);

    /// <summary>The colour chips that the bomb of a slot destroyed.</summary>
    public virtual void InvokeBombCollectedExplodeInfo(Slot slot, Dictionary<ItemColor, int> counts)
    {
    }

    /// <summary>No move is left.</summary>
    public virtual void InvokeNeedShuffle()
    {
    }

    protected void InvokeNoAvailableMovesHidden() => Guarded.Tell(OnNoAvailableMovedViewHidden);

    protected void InvokeOnShowHud()
    {
        // Listeners come first, then the booster panels, then the word that the player can play.
        // IsHudShown turns true last, so code run by these steps still sees its former value.
        Guarded.Tell(OnShowHud);
        match3Module.ShowBoostersUnlockPanels();
        match3Module.InvokeUserCanPlay();
        IsHudShown = true;
    }
}
