/*
 * Ends a won level by spending the moves that are left on bonuses and blowing up those on the
 * field. Each run of Logic burns some moves, puts a random bonus on a slot for each, directly or
 * by a flight that ends in Land, and then lets BlowBombsOnField work until none is left or it
 * gives up. IsComplete tells whether another pass is needed: it asks for all moves to be burnt and
 * for no active bonuses, unless _isStuck says that the rest can't be set off.
 */
using System.Collections;
using Orvat.DeveVudodad.Match3.Impl.Core.Items;
using Orvat.DeveVudodad.Match3.Impl.Core.Items.Bombs;
using Orvat.DeveVudodad.Match3.Impl.Core.Items.Chips;
using Orvat.DeveVudodad.Sound;

namespace Orvat.DeveVudodad.Match3.Impl.Core.Features;

/// <summary>Turns the moves that are left into bonuses and sets all bonuses off.</summary>
public class FinalBlast : CompleteBonus, IDefault
{
    public const string MOVES_COUNTER = "MovesCounter";
    /// <summary>
    /// Each pass asks for at least this many bonuses, so an authored amount of zero still uses up
    /// the moves.
    /// </summary>
    public const int MIN_BLAST_AMOUNT = 1;

    /// <summary>Cycles in which no bonus goes off, before the rest of them is left alone.</summary>
    private const int MostIdleCycles = 20;

    [Authored] public bool IsAllowedResetGeneratorsChances = false;
    [Inject] private Match3Field _match3Field = null!;
    [Inject] private Slots _slots = null!;
    [Authored] private int _blastAmount = 0;
    [Authored] private float _blowDelay = 0;
    [Authored] private float _addDelay = 0;
    [Authored] private bool _hitSlotBeforeAddBomb = false;
    [Authored] private ISoundData? _stepSound = null;
    [Authored] private NodeEffect? _flyEffect = null;
    [Authored] private List<BombInfo> _bombInfos = [];
    /// <summary>
    /// Set by Land only, so it stays null in a pass without a finished flight.
    /// </summary>
    private BaseChip? _lastBombInstance;

    /// <summary>Some bonuses can't be set off, such as those under a cover.</summary>
    private bool _isStuck;

    private SessionInfo Session => SessionInfoModule.CurrentSessionInfo ?? throw new InvalidOperationException("No level is played");

    /// <summary>One pass: places some bonuses and sets off all there are.</summary>
    public override IEnumerator Logic()
    {
        if (_bombInfos.Count == 0)
            yield break;
        // With 7 moves left and an amount of 3 this asks for 3 slots, with 2 moves left for 2.
        // With no moves left the list is empty and the pass only sets off what is there.
        var targets = ChooseTargets(Math.Min(Session.CurrentMoves.Value, Math.Max(_blastAmount, MIN_BLAST_AMOUNT)));
        if (targets.Count == 0)
            // Nothing can take a bonus, so the moves that are left are worth nothing.
            while (!Session.OutOfLimit())
                Session.BurnMove();
        _lastBombInstance = null;
        var movesCounter = ObjectTag.GetFirst(MOVES_COUNTER);
        foreach (var slot in targets)
        {
            // The move is paid at the start of the flight, so the counter falls before the bonus
            // lies on the field.
            Session.BurnMove();
            if (_flyEffect is not null && movesCounter is not null)
                SendBomb(_flyEffect, movesCounter, slot);
            else
                _match3Field.Add(GetRandomBomb(), slot, ItemColor.Unknown);
            yield return new WaitSeconds(_addDelay);
        }
        // Lets the last landed bonus finish its appearance before the blasts begin.
        if (_lastBombInstance.OrNone()?.Animator is ContentAnimator animator)
            yield return new WaitForSecondsStable(animator.GetClipDuration(ContentAnimator.SPAWN_FROM_FINAL_BLAST));
        yield return new WaitSeconds(_blowDelay);
        yield return BlowBombsOnField();
    }

    public override bool IsComplete()
    {
        // Without authored bonuses the stage is complete at once, which matches the early exit in
        // Logic; otherwise the moves could never run out. Each call that returns true also raises
        // the completion event.
        if (_bombInfos.Count > 0 && (!Session.OutOfLimit() || !_isStuck && FindBombs().Count > 0))
            return false;
        Match3SceneSubmodule.InvokeFinalBlastComplete();
        return true;
    }

    protected override void OnEnable()
    {
        base.OnEnable();
        // The stage may be enabled again, and an old result must not hide new bonuses from
        // IsComplete.
        _isStuck = false;
        Match3SceneSubmodule.OnFinalBlastSkip += OnFinalBlastSkipHandler;
        if (IsAllowedResetGeneratorsChances)
            foreach (var slot in _slots.All)
                slot.GetGenerator()?.ResetAllColorsDropChances();
    }

    protected override void OnDisable() => Match3SceneSubmodule.OnFinalBlastSkip -= OnFinalBlastSkipHandler;

    /// <summary>The level rule ends the stage after the running pass.</summary>
    protected virtual void OnFinalBlastSkipHandler()
    {
    }

    private static List<BaseSlotContent> FindBombs() => GetAll<BaseSlotContent>(content => content is IBomb && content.IsActiveContent);

    /// <summary>In the field's order.</summary>
    private List<Slot> ChooseTargets(int count)
    {
        // Takes open slots with an ordinary content and drops random ones until count are left,
        // which keeps the field's order. If fewer fit, all of them are returned.
        var targets = _slots.All.FindAll(slot => slot.Block is null && slot.Chip is IDefaultSlotContent);
        while (targets.Count > count)
            targets.RemoveAt(Randomness.Game.Next(targets.Count));
        return targets;
    }

    private BaseChip GetRandomBomb()
    {
        // A draw by weight; the weights needn't add up to 1. With weights 1 and 3 a draw of 0.5
        // falls to -0.5 at the first bonus, while 2.5 leaves 1.5 and then -1.5 at the second.
        var draw = Randomness.Game.Range(0f, _bombInfos.Sum(info => info.Probability));
        foreach (var info in _bombInfos)
            if ((draw -= info.Probability) < 0)
                return info.Bomb!;
        // Reached when rounding or a sum of zero leaves no weight that takes the draw below zero.
        // The list must not be empty, which Logic ensures.
        return _bombInfos[0].Bomb!;
    }

    private void SendBomb(NodeEffect template, SceneObject movesCounter, Slot slot)
    {
        var flight = Content.Emit(template);
        flight.Transform.Position = movesCounter.Transform.Position;
        flight.SetTarget(slot.Transform);
        // Drawn at the start, so that the picture in flight and the bonus that lands are the same.
        var bomb = GetRandomBomb();
        if (flight is CollectionEffect picture)
            picture.SetItem(bomb, slot.Color);
        else if (flight is SkeletalNodeEffect skeletal && bomb is IBombAnimated animated)
            skeletal.SetAnimation(animated.IdleAnimation, true);
        SoundModule.PlaySound(_stepSound);
        flight.onComplete = () => Land(bomb, slot);
        flight.Play();
    }

    private void Land(BaseChip bomb, Slot slot)
    {
        // The slot may have gone while the bonus was in the air; the move stays spent.
        if (!slot.Exists())
            return;
        if (_hitSlotBeforeAddBomb)
        {
            slot.HitAndShowScoreEffect();
            // Empties the slot after the hit, so that the new bonus doesn't meet the old chip.
            slot.Chip = null;
        }
        _lastBombInstance = _match3Field.Add(bomb, slot, ItemColor.Unknown);
        _lastBombInstance.Animator?.Play(ContentAnimator.SPAWN_FROM_FINAL_BLAST);
    }

    /// <summary>One after the other, from the top.</summary>
    private IEnumerator BlowBombsOnField()
    {
        var idleCycles = 0;
        for (var bombs = FindBombs(); bombs.Count > 0; bombs = FindBombs())
        {
            // Moves the date on in each cycle, so that the hits of one cycle can be told from
            // those of the one before.
            Session.rule!.IncreaseMatchDate();
            // The bonuses are looked up afresh in each cycle, since a blast may remove others or
            // start them. Those already hit are passed over, and next is null when all are.
            var next = bombs.FindAll(bomb => !bomb.IsAffectedByHitOrDestroying).MaxBy(bomb => bomb.ParentSlot!.Y);
            next?.ParentSlot!.HitAndShowScoreEffect();
            // A cycle is idle if the chosen bonus shows no effect of its hit. Null doesn't match
            // the pattern, so waiting for running blasts sets the count back to 0. The 21st idle
            // cycle in a row gives up.
            idleCycles = next is { IsKillInitedOnce: false, IsAffectedByHitOrDestroying: false } ? idleCycles + 1 : 0;
            if (idleCycles > MostIdleCycles)
            {
                _isStuck = true;
                yield break;
            }
            yield return new WaitSeconds(_blowDelay);
        }
        // All bonuses went off, so a failure of an earlier pass no longer counts.
        _isStuck = false;
        yield return new WaitSeconds(_blowDelay);
    }

    /// <summary>A bonus and how often it comes.</summary>
    public struct BombInfo()
    {
        [Authored] private BaseChip? _bomb = null;
        [Authored] private float _probability = 0;

        public BaseChip? Bomb => _bomb;

        public float Probability => _probability;
    }
}
