/*
 * Runs the life of a mix of two bonuses, from the swap to the moment both chips are gone. The
 * slots are set first, then Prepare is called with the chips and after that Activate, which starts
 * ProcessMix. That routine holds the gravity lock around the subclass's Destroying, lets the
 * exploded slot be swapped again, waits for KillCondition and kills the mix. _livingChips ties the
 * two halves together: Prepare fills it, and a chip is taken out when its killing starts.
 */
using System.Collections;
using Orvat.DeveVudodad.Match3.Impl.Core.Items.Bombs;
using Orvat.DeveVudodad.Match3.Impl.Core.Items.Chips;
using Orvat.DeveVudodad.Sound;

namespace Orvat.DeveVudodad.Match3.Impl.Core.Items.Mixes;

/// <summary>What two bonuses do when they are swapped into each other.</summary>
public abstract class BaseChipMix : ILiveContent, IExploder
{
    [Authored] protected IEffect? mixEffect = null;
    [Authored] protected ISoundData? _awakeSound = null;
    [Authored] protected ISoundData? _destroyingSound = null;
    [Authored] protected ExplosionSettings _explosionSettings = new();
    [Inject] protected Slots _slots = null!;
    [Inject] protected IComeBackLocker _comeBackLocker = null!;
    protected readonly List<Int2> _targets = [];

    /// <summary>Chips return from their pool, so their ends are counted as they come.</summary>
    private readonly HashSet<BaseChip> _livingChips = [];

    public ExplosionSettings ExplosionSettings => _explosionSettings;

    public Slots Slots => _slots;

    /// <summary>Where the mix explodes.</summary>
    public Slot? ExplodedSlot { get; set; }

    public Slot? SecondSlot { get; set; }

    public BaseChip? FirstChip { get; set; }

    public BaseChip? SecondChip { get; set; }

    public Vector3 BlowCenterPosition => ExplodedSlot is { } slot ? slot.Transform.Position : Transform.Position;

    public virtual IExploder? ParentExploder => null;

    /// <summary>Both chips are gone.</summary>
    protected virtual bool KillCondition => _livingChips.Count == 0;

    /// <summary>
    /// Targets and living chips of an earlier run are dropped here, so KillCondition counts the
    /// chips of this mix alone.
    /// </summary>
    public override void Initialize()
    {
        base.Initialize();
        _targets.Clear();
        _livingChips.Clear();
        SoundModule.PlaySound(_awakeSound);
    }

    public virtual void Activate()
    {
        StartRoutine(ProcessMix());
        SoundModule.PlaySound(_destroyingSound);
    }

    /// <summary>
    /// ExplodedSlot has to be set before this call, because it is handed on to
    /// InvokeInitializeExploder.
    /// </summary>
    public virtual void Prepare(BaseChip firstChip, BaseChip secondChip)
    {
        FirstChip = firstChip;
        SecondChip = secondChip;
        WatchLife(firstChip);
        WatchLife(secondChip);
        Match3SceneSubmodule.InvokePrepareBombMix(firstChip, secondChip, this);
        Match3SceneSubmodule.InvokeInitializeExploder(this, ExplodedSlot!);
        // A node bomb or a boomerang in either place takes the come-back lock, which OnKill gives
        // up.
        if (firstChip is NodeBomb or IBoomerang || secondChip is NodeBomb or IBoomerang)
            _comeBackLocker.AddLocker(this);
    }

    protected override void OnKill()
    {
        // The locks go first, while ExplodedSlot still stands, since a subclass frees the gravity
        // of that slot too. Slots and chips are cleared last, so that whoever hears of the kill
        // can still read them.
        SetGravityLocked(false);
        _comeBackLocker.RemoveLocker(this);
        Match3SceneSubmodule.InvokeExploderKill(this);
        base.OnKill();
        Match3SceneSubmodule.InvokeKillBombMix(this);
        ExplodedSlot = SecondSlot = null;
        FirstChip = SecondChip = null;
    }

    protected abstract IEnumerator Destroying();

    protected virtual void OnCreateDestroyingEffect(IEffect effect)
    {
    }

    protected virtual IEnumerator ProcessDestroying()
    {
        SetGravityLocked(true);
        yield return RunDestroying();
        SetGravityLocked(false);
        if (ExplodedSlot is { } slot)
            _slots.EnableSwap(slot.position);
    }

    /// <summary>As a routine of its own: if it fails, the mix still comes to its end.</summary>
    protected Routine RunDestroying() => StartRoutine(Destroying());

    protected virtual void SetGravityLocked(bool isLocked)
    {
        if (SessionInfoModule.CurrentSessionInfo?.rule.OrNone() is not { } rule)
            return;
        if (isLocked)
            rule.AddGravityLocker(this);
        else
            rule.RemoveGravityLocker(this);
    }

    private IEnumerator ProcessMix()
    {
        yield return ProcessDestroying();
        while (!KillCondition)
            yield return null;
        Kill();
    }

    private void WatchLife(BaseChip chip)
    {
        // A chip whose killing has already begun is not waited for, and the same chip given twice
        // is counted once.
        if (chip.IsKillInitedOnce || !_livingChips.Add(chip))
            return;
        chip.OnKillingStarted += OnKilled;

        void OnKilled()
        {
            // The handler takes itself off, so a chip that comes back from its pool does not carry
            // it into its next life.
            chip.OnKillingStarted -= OnKilled;
            _livingChips.Remove(chip);
        }
    }
}
