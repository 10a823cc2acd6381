/*
 * End-of-level bonus, run through Logic as an enumerator and asked through IsComplete whether it
 * is done. Authored fields set the amount, the delays, the sound and flight effect, and the
 * candidate bombs with their probabilities. The field and the slots are injected, so they must be
 * present before Logic starts.
 */
using System.Collections;
using Orvat.DeveVudodad.Match3.Impl.Core.Items;
using Orvat.DeveVudodad.Match3.Impl.Core.Items.Chips;
using Orvat.DeveVudodad.Sound;

namespace Orvat.DeveVudodad.Match3.Impl.Core.Features;

/// <summary>Turns the moves that are left into bonuses and sets all bonuses off.</summary>
public class FinalBlast : CompleteBonus, IDefault
{
    public const string MOVES_COUNTER = "MovesCounter";
    public const int MIN_BLAST_AMOUNT = 1;

    [Authored] public bool IsAllowedResetGeneratorsChances = false;
    [Inject] private Match3Field _match3Field = null!;
    [Inject] private Slots _slots = null!;
    [Authored] private int _blastAmount = 0;
    [Authored] private float _blowDelay = 0;
    [Authored] private float _addDelay = 0;
    [Authored] private bool _hitSlotBeforeAddBomb = false;
    [Authored] private ISoundData? _stepSound = null;
    [Authored] private NodeEffect? _flyEffect = null;
    /// <summary>
    /// The entries are structs: reading one from the list yields a copy, and the list keeps its
    /// own.
    /// </summary>
    [Authored] private List<BombInfo> _bombInfos = [];

    public override IEnumerator Logic() => throw new NotImplementedException();

    public override bool IsComplete() => throw new NotImplementedException();

    protected override void OnEnable() => throw new NotImplementedException();

    protected override void OnSceneObjectDestroyed() => throw new NotImplementedException();

    protected virtual void OnFinalBlastSkipHandler() => throw new NotImplementedException();

    /// <summary>A bonus and how often it comes.</summary>
    public struct BombInfo()
    {
        /// <summary>
        /// A struct made by default skips these initialisers, yet ends up with the same null and 0.
        /// </summary>
        [Authored] private BaseChip? _bomb = null;
        [Authored] private float _probability = 0;

        public BaseChip? Bomb => _bomb;

        public float Probability => _probability;
    }
}
