/*
 * Declares the input side of the level rule: what a swap looks and sounds like, the events for
 * swaps and bonus taps, and the entry points for the player and for field mechanics. Player swaps
 * are given as two cell positions, while swaps by a mechanic are given as two slots with their own
 * tweens and effect. Routines are returned as IEnumerator, so their caller has to run them. The
 * authored fields are settings shared with the other halves of LevelRule.
 */
using System.Collections;
using Engine.UI;
using Orvat.DeveVudodad.Match3.Impl.Core.Items.Chips;
using Orvat.DeveVudodad.Sound;
using Orvat.Framework.OrvatTween;

namespace Orvat.DeveVudodad.Match3.Impl.Core.Rules;

/// <summary>The player's touches: swaps and taps on bonuses.</summary>
public abstract partial class LevelRule
{
    /// <summary>
    /// A const is copied into the code that uses it, so assemblies that read it must be rebuilt
    /// after a change.
    /// </summary>
    public const float TOUCH_SENSITIVITY = 15;

    /// <summary>
    /// Empty by default and not null, so looping over it works with nothing authored. An entry's
    /// Effect may still be null and has to be checked.
    /// </summary>
    [Authored] private SwapEffectType[] _swapEffects = [];
    [Authored] private ISoundData? _swapFailedSound = null;
    [Authored] private ISoundData? _swapBeginSound = null;
    /// <summary>
    /// Four tweens, one for each pairing of axis and direction: horizontal or vertical, in or out.
    /// Each may be left unset, so null has to be accepted wherever they are used.
    /// </summary>
    [Authored] private ITweenSequenceData? _swapInHorizontalTween = null;
    [Authored] private ITweenSequenceData? _swapOutHorizontalTween = null;
    [Authored] private ITweenSequenceData? _swapInVerticalTween = null;
    [Authored] private ITweenSequenceData? _swapOutVerticalTween = null;

    /// <summary>
    /// Null while nobody listens, as with OnTapBonusActivation, so both need a null check when
    /// raised.
    /// </summary>
    public event SwapDelegate? OnSwap;
    public event TapDelegate? OnTapBonusActivation;

    /// <summary>Called each frame with the state of the pointer.</summary>
    public void Control(bool isStarted, bool isPressed, bool isFinished, Func<Vector2> getPoint) => throw new NotImplementedException();

    public void InterruptInputHandle() => throw new NotImplementedException();

    public virtual IEnumerator SwapByPlayerRoutine(Int2 from, Int2 to) => throw new NotImplementedException();

    public virtual bool ActivateBonusByTap(Int2 target) => throw new NotImplementedException();

    /// <summary>A swap that a mechanic of the field asks for.</summary>
    public IEnumerator SwapByMechanic(
        Slot firstSwappedSlot, Slot secondSwappedSlot, IEffect? swapEffectTemplate, ITweenSequenceData? swapInTween,
        ITweenSequenceData? swapOutTween, float effectDelay) => throw new NotImplementedException();

    /// <summary>Builds the sequence without starting it.</summary>
    public ITweenSequence? PlaySwapTween(
        ITweenSequenceData? tweenSequenceData, BaseChip? chipForMove, Vector3 toPosition, float duration) =>
        throw new NotImplementedException();

    public virtual void SwapChipsPositions(Slot firstSlot, Slot secondSlot) => throw new NotImplementedException();

    /// <summary>The effect of swaps towards a side.</summary>
    public record struct SwapEffectType(Side Side, IEffect? Effect);
}
