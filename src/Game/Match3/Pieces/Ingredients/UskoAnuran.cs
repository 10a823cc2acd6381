/*
 * Makes an ingredient swap places with the chip above it after a player's move. The swap events
 * record the frog's row and whether a hop is possible at all; the end of the damage chain then
 * starts the Jump routine. Jump waits for the target slot to settle, checks the conditions again
 * and lets the level rule carry out the swap. No hop happens when the path to the holder is about
 * to open, which WillBeEmpty judges slot by slot.
 */
using System.Collections;
using Orvat.DeveVudodad.Match3.Impl;
using Orvat.DeveVudodad.Match3.Impl.Core;
using Orvat.DeveVudodad.Match3.Impl.Core.Items;
using Orvat.DeveVudodad.Match3.Impl.Core.Rules;
using Orvat.DeveVudodad.Sound;
using Orvat.Framework.OrvatTween;

namespace Orvat.HollinOfUsko.Match3.Impl;

/// <summary>A frog: an ingredient that hops one slot up after each move, unless the way down opens.</summary>
public sealed class UskoAnuran : UskoSkeletalIngredientChip
{
    [Inject] private Slots _slots = null!;
    [Inject] private OnPlayerMoveDamageChainEndedSender _damageChainEndedSender = null!;
    [Inject] private IFallingTargetSlotProvider _fallingTargetSlotProvider = null!;
    [Inject] private IngredientPathProvider _ingredientPathProvider = null!;
    [Authored] private string _jumpAnimation = "";
    [Authored] private IEffect? _swapEffect = null;
    [Authored] private float _swapEffectDelay = 0.3f;
    [Authored] private ITweenSequenceData? _swapInTween = null;
    [Authored] private ITweenSequenceData? _swapOutTween = null;
    [Authored] private ISoundData? _jumpSound = null;
    private int _yOnPlayerMoveStart;
    /// <summary>
    /// The row a hop must start from. A frog that has fallen or hopped since then, say from row 3
    /// to row 4, no longer matches and stays where it is.
    /// </summary>
    private int _yOnPlayerMoveSuccess;
    private bool _isPlayersMoveWasASwap;
    private bool _isYDecreasedBySwap;
    /// <summary>
    /// Stays true from Initialize until a successful swap finds the slot above open, so a damage
    /// chain that ends before that starts no hop.
    /// </summary>
    private bool _isJumpBlocked;
    private bool _isJumping;
    private Routine? _jumpAttempt;

    /// <summary>Explosions don't push a frog that is about to jump.</summary>
    public override bool IsBlockChipImpulse
    {
        // False IsDone covers the wait for the target as well as the hop itself. The value follows
        // the routine alone, so writes are dropped.
        get => _jumpAttempt is { IsDone: false };
        set { }
    }

    private LevelRule? Rule => SessionInfoModule.CurrentSessionInfo?.rule.OrNone();

    public override void Initialize()
    {
        base.Initialize();
        _isPlayersMoveWasASwap = _isYDecreasedBySwap = _isJumping = false;
        _isJumpBlocked = true;
        _jumpAttempt = null;
        // Unsubscribing first keeps each handler attached once when the piece is initialized
        // again.
        StopListening();
        Match3SceneSubmodule.OnSwapStarted += OnSwapStarted;
        Match3SceneSubmodule.OnSwapSuccess += OnSwapSuccess;
        _damageChainEndedSender.OnPlayerMoveDamageChainEnded += OnPlayerMoveDamageChainEnded;
    }

    protected override void OnKill()
    {
        StopListening();
        _jumpAttempt = null;
        base.OnKill();
    }

    protected override void OnSceneObjectDestroyed()
    {
        // The events belong to objects that can outlive the frog, so its handlers also have to go
        // when it is destroyed without a kill.
        StopListening();
        base.OnSceneObjectDestroyed();
    }

    private static bool IsClosed(Slot slot) =>
        slot.Block is not null || slot.OverBlock is { IsFallingBlocker: true } || slot.IsUnderHiddenArea || slot.IsUnderDestroyingLouvers;

    /// <summary>
    /// Covers passing states such as falling, swapping or pending damage, which Jump waits out. A
    /// slot without a chip isn't ready either, so the wait also lasts until one arrives.
    /// </summary>
    private static bool IsReadyForSwap(Slot slot) =>
        slot is { Chip: { Falling.CurrentValue: false }, IsReceivingDamage: false, HasReservedDamage: false, IsTargetOfChipSpawner: false }
        && slot is { IsSwapping: false, IsChipVisuallyInsideSlot: true }
        && !slot.GetContent().Exists(content => content is IDestroyable { IsMarkedForDestroy: true });

    private void StopListening()
    {
        Match3SceneSubmodule.OnSwapStarted -= OnSwapStarted;
        Match3SceneSubmodule.OnSwapSuccess -= OnSwapSuccess;
        _damageChainEndedSender.OnPlayerMoveDamageChainEnded -= OnPlayerMoveDamageChainEnded;
    }

    private void OnSwapStarted(Slot first, Slot second)
    {
        if (ParentSlot.OrNone() is not { } slot)
            return;
        _isPlayersMoveWasASwap = true;
        _yOnPlayerMoveStart = slot.Y;
    }

    private void OnSwapSuccess(Slot first, Slot second)
    {
        if (ParentSlot.OrNone() is not { } slot)
            return;
        _yOnPlayerMoveSuccess = slot.Y;
        // An empty slot above doesn't block the hop here, since a chip may still fall into it; a
        // chip that can't be swapped does. A swap that succeeds during a hop blocks the next one.
        _isJumpBlocked = _isJumping || IsClosed(slot) || slot[Side.Top].OrNone() is not { } above || IsClosed(above)
            || above.Chip is { IsSwapAllowed: false };
        // A frog swapped from row 5 to row 4 gets true and won't hop back up. The start row counts
        // only if OnSwapStarted ran for this move, hence the reset below.
        _isYDecreasedBySwap = _isPlayersMoveWasASwap && slot.Y < _yOnPlayerMoveStart;
        _isPlayersMoveWasASwap = false;
    }

    private void OnPlayerMoveDamageChainEnded()
    {
        // An attempt still waiting or hopping keeps a second one from starting.
        if (!_isJumpBlocked && _jumpAttempt is not { IsDone: false } && ParentSlot?[Side.Top].OrNone() is { } above && !IsInterrupted(above))
            _jumpAttempt = StartRoutine(Jump(above));
    }

    private IEnumerator Jump(Slot target)
    {
        // Also ends when the frog leaves its row or loses its slot, which IsInterrupted then turns
        // into a stop.
        while (!IsReadyForSwap(target) && ParentSlot?.Y == _yOnPlayerMoveSuccess)
            yield return null;
        // Frames may have passed, so everything is checked anew. CanJumpInto accepts an empty
        // slot, but the swap needs a chip, hence the extra test.
        if (IsInterrupted(target) || target.Chip is not { } other || Rule is not { } rule)
            yield break;
        _isJumping = true;
        var wasBlockingImpulse = other.IsBlockChipImpulse;
        other.IsBlockChipImpulse = true;
        other.ResetPhysicsParameters();
        ResetPhysicsParameters();
        try
        {
            SoundModule.PlaySound(_jumpSound);
            PlayAnimationWithAnimationsTimescale(_jumpAnimation, false);
            // The slots have to come out of the swap even if the frog does not.
            yield return rule.StartRoutine(
                rule.SwapByMechanic(ParentSlot!, target, _swapEffect, _swapInTween, _swapOutTween, _swapEffectDelay));
        }
        finally
        {
            other.IsBlockChipImpulse = wasBlockingImpulse;
            _isJumping = false;
        }
    }

    private bool IsInterrupted(Slot target) =>
        ParentSlot.OrNone() is not { } slot
        || slot.Y != _yOnPlayerMoveSuccess
        || _isYDecreasedBySwap
        || IsWayDownOpening(slot)
        || !CanJumpInto(target);

    /// <summary>
    /// Two frogs never trade places by hopping. An empty slot counts only if a falling chip could
    /// go there.
    /// </summary>
    private bool CanJumpInto(Slot slot) => slot.Block is null && slot.Chip switch
    {
        UskoAnuran => false,
        { } chip => chip.IsSwapAllowed,
        null => _fallingTargetSlotProvider.IsSlotAvailableForFallingChip(slot),
    };

    /// <summary>The first slot on the way to the holder that tells whether it will be empty decides.</summary>
    private bool IsWayDownOpening(Slot from)
    {
        // An empty path counts as an opening one, so the frog doesn't hop.
        var path = _ingredientPathProvider.GetPathToIngredientHolder(from, isNoHolderException: true);
        if (path.Count == 0)
            return true;
        // Answers of null, null, true along the path give true; null, false gives false, whatever
        // lies further on. If no slot decides, the way counts as closed.
        foreach (var position in path)
            if (_slots.TryGetSlot(position, out var slot) && WillBeEmpty(slot) is { } isEmpty)
                return isEmpty;
        return false;
    }

    /// <summary>None where the slots below have to be asked.</summary>
    private static bool? WillBeEmpty(Slot slot)
    {
        // A bonus will appear in the middle of a combination.
        var isBonusComing = slot.CurrentHit.CenterCombination == slot;
        if (slot.IsUnderHiddenArea)
            return false;
        if (slot.Block is { } block)
        {
            // A block that will give up this slot after the current damage settles the answer
            // before the chip is looked at.
            if (block is IItemGridDynamicSize shrinking && !shrinking.HasSlotAfterCurrentDamage(slot, reservedDamage: 0))
                return true;
            // A block that stays keeps the slot closed; one that is being destroyed or marked for
            // it leaves the decision to the chip.
            if (block is not IDestroyable { IsDestroying: true } and not IDestroyable { IsMarkedForDestroy: true })
                return false;
        }
        if (slot.Chip is IDestroyable { IsDestroying: true } or IDestroyable { IsMarkedForDestroy: true } && !isBonusComing)
            return true;
        // A chip that stays, an imaginary slot or a coming bonus leaves the question to the next
        // slot. A doomed chip where a bonus appears ends here too, with null instead of true.
        return slot.IsImaginary || slot.Chip is not null || isBonusComing ? null : true;
    }
}
