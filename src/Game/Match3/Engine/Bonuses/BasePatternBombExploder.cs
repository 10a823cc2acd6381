/*
 * Runs one explosion from Init through Explode to Kill. Init stores the settings and creates the
 * token source, so it has to come before Explode. Explode then starts an asynchronous run that
 * sends the blow waves, locks swapping in the cells of the pattern, plays the destroying effect
 * and hits the cells in rounds of equal distance from the exploded slot. OnKill undoes this: it
 * stops the waves, allows swapping again and cancels the token that the waits share. Subclasses
 * can replace the cell search, the effect and the hitting.
 */
using Orvat.DeveVudodad.Match3.Impl.Core.BlowPatterns;
using Orvat.DeveVudodad.Match3.Impl.Core.BlowWaves;
using Orvat.DeveVudodad.Match3.Impl.Core.Items.Bombs;

namespace Orvat.DeveVudodad.Match3.Impl.Core.Items;

/// <summary>Carries out one explosion of a bonus, round by round from its centre, and ends itself.</summary>
public class BasePatternBombExploder : ILiveContent, IExploder
{
    /// <summary>
    /// A mask: one shared bit with the explosion's own hit reason is enough to delay the destroying
    /// effect.
    /// </summary>
    private const HitReason DelayedEffectReasons = HitReason.BombExplosion | HitReason.BoosterDamage | HitReason.AbsoluteExplosion;

    [Inject] protected Slots _slots = null!;
    [Inject] protected ExplosionImpulseDistributor _explosionImpulseDistributor = null!;
    [Inject] protected IComeBackLocker _comeBackLocker = null!;
    protected ExplosionSettings _explosionSettings = null!;
    /// <summary>
    /// The hit dealt to the slots. Init makes this exploder its Exploder, and a subclass may change
    /// its fields between two hits.
    /// </summary>
    protected HitInfo _resultHit;
    /// <summary>
    /// May hold a cell twice when rays of the pattern cross.
    /// </summary>
    protected List<Int2> _templatePoints = [];
    /// <summary>
    /// Cells whose hit was accepted, collected by HitSlots and reported together once the last
    /// round is over.
    /// </summary>
    private readonly List<Int2> _damagedPositions = [];
    private readonly List<BlowWave> _blowWaves = [];

    /// <summary>The cells by their distance, the nearest first.</summary>
    private List<List<Int2>> _templatePointsInRounds = [];

    private BlowPattern? _resultBlowPattern;
    private List<Side> _blowWaveSides = [];
    private IEffect? _destroyingEffect;
    private Vector3 _destroyingEffectPosition;
    private float _blowFirstStepDelay;
    private float _blowStepDelay;
    private bool _isSlotHitEffectBlocked;
    private bool _needInvokeDestroyingEvents;
    /// <summary>
    /// Made anew by Init and cancelled by OnKill, which ends a run that is still waiting between
    /// rounds.
    /// </summary>
    private CancellationTokenSource? _cts;

    public event Action? OnKilled;

    public Slots Slots => _slots;

    public ExplosionImpulseDistributor ExplosionImpulseDistributor => _explosionImpulseDistributor;

    public IComeBackLocker ComeBackLocker => _comeBackLocker;

    /// <summary>The bonus that exploded.</summary>
    public BaseSlotContent? Creator { get; private set; }

    /// <summary>The hit that set it off.</summary>
    public HitInfo HitActivator { get; private set; }

    public virtual IExploder? ParentExploder { get; private set; }

    protected Slot? ExplodedSlot { get; private set; }

    protected virtual bool IsHitsSlotsBySteppedBlows => true;

    /// <summary>Starts from the place of the exploded slot.</summary>
    public void Init(
        BaseSlotContent? creator, Slot? explodedSlot, ExplosionSettings explosionSettings, BlowPattern blowPattern,
        float firstStepDelay, float stepDelay, List<Side> waveSides, IEffect? bombDestroyingEffect, HitInfo hitActivator,
        HitInfo resultHit, bool isChipDestroyingEffectBlocked, bool needInvokeDestroyingEvents) =>
        Init(
            creator, explodedSlot, explosionSettings, blowPattern, firstStepDelay, stepDelay, waveSides, bombDestroyingEffect,
            (explodedSlot?.Transform ?? Transform).Position, hitActivator, resultHit, isChipDestroyingEffectBlocked,
            needInvokeDestroyingEvents);

    public virtual void Init(
        BaseSlotContent? creator, Slot? explodedSlot, ExplosionSettings explosionSettings, BlowPattern blowPattern,
        float firstStepDelay, float stepDelay, List<Side> waveSides, IEffect? bombDestroyingEffect, Vector3 effectPosition,
        HitInfo hitActivator, HitInfo resultHit, bool isChipDestroyingEffectBlocked, bool needInvokeDestroyingEvents)
    {
        Creator = creator;
        ExplodedSlot = explodedSlot;
        _explosionSettings = explosionSettings;
        _resultBlowPattern = blowPattern;
        _blowFirstStepDelay = firstStepDelay;
        _blowStepDelay = stepDelay;
        _blowWaveSides = waveSides;
        _destroyingEffect = bombDestroyingEffect;
        _destroyingEffectPosition = effectPosition;
        HitActivator = hitActivator;
        // Whatever takes the hit can trace it back to this exploder. An explosion set off by it
        // finds this exploder as its ParentExploder in the same way.
        _resultHit = resultHit with { Exploder = this };
        ParentExploder = hitActivator.Exploder;
        _isSlotHitEffectBlocked = isChipDestroyingEffectBlocked;
        _needInvokeDestroyingEvents = needInvokeDestroyingEvents;
        _cts = new CancellationTokenSource();
        if (explodedSlot is not null)
            SceneObject.SetParent(explodedSlot.SceneObject);
        // Comes after the fields are filled, so that handlers see a complete exploder. The slot
        // may still be null here.
        Match3SceneSubmodule.InvokeInitializeExploder(this, explodedSlot!);
        // Only explosions set off by these two kinds of exploder hold the lock. OnKill removes the
        // locker without asking whether it was added.
        if (ParentExploder is NodeBombExploder or BoomerangExploder)
            _comeBackLocker.AddLocker(this);
    }

    /// <summary>
    /// Nobody awaits the run, so ExplodeAsync has to deal with its own failures.
    /// </summary>
    public void Explode() => ExplodeAsync(_cts!.Token).Forget();

    protected override void OnKill()
    {
        foreach (var wave in _blowWaves)
            Match3SceneSubmodule.InvokeStopBlowWave(wave);
        _blowWaves.Clear();
        // The rounds hold the same entries as the list that PrepareSlotsForDamage locked, repeated
        // cells included, so the calls to EnableSwap match those to DisableSwap in number.
        foreach (var position in _templatePointsInRounds.SelectMany(round => round))
            _slots.EnableSwap(position);
        // The lists are replaced, not cleared: a stepped run may still be walking through the old
        // rounds. The loop without delay reads the field again for each round and ends at once on
        // the empty list.
        _templatePointsInRounds = [];
        _templatePoints = [];
        _cts?.Cancel();
        _comeBackLocker.RemoveLocker(this);
        Match3SceneSubmodule.InvokeExploderKill(this);
        base.OnKill();
        // Raised last, when the waves, swap locks and comeback lock have been released.
        OnKilled?.Invoke();
    }

    /// <summary>Finds the cells to hit and keeps the player from swapping there.</summary>
    protected virtual void PrepareSlotsForDamage()
    {
        // Without these there are no cells. The rounds stay empty, so the run hits nothing in them
        // but still gets to Kill and does not linger.
        if (FindMissing() is { } missing)
        {
            Log.Error($"#BasePatternBombExploder#{ExplodedSlot} :: {SceneObject.Name}:{GetType()} || {missing} == null");
            return;
        }
        var center = ExplodedSlot!.position;
        _templatePoints = FindTemplatePoints(_resultBlowPattern!, center);
        // Cells at the same squared distance are hit together. In a full 3 by 3 pattern the centre
        // has 0, its four side neighbours 1 and the corners 2, which makes three rounds in that
        // order.
        _templatePointsInRounds =
            [.. _templatePoints.GroupBy(point => point.SqrDistanceTo(center)).OrderBy(round => round.Key).Select(round => round.ToList())];
        foreach (var position in _templatePoints)
            _slots.DisableSwap(position);
    }

    protected virtual List<Int2> FindTemplatePoints(BlowPattern blowPattern, Int2 center) => [.. blowPattern.GetPoints(_slots, center)];

    protected virtual async ValueTask HitSlotsAsync(CancellationToken cancellation)
    {
        // This wait comes before the first round whether or not the later rounds are stepped.
        if (_blowFirstStepDelay > 0)
            await Wait.Seconds(_blowFirstStepDelay, cancellation: cancellation);
        if (_blowStepDelay > 0)
            await HitSlotsWithBlowStepDelayAsync(cancellation);
        else
            for (var round = 0; round < _templatePointsInRounds.Count; round++)
                HitSlots(_templatePointsInRounds[round]);
        // If the exploder was killed meanwhile, this leaves before the report and a second Kill.
        // The filter in ExplodeAsync lets the cancellation pass without logging it.
        cancellation.ThrowIfCancellationRequested();
        if (ExplodedSlot.Exists())
            Match3SceneSubmodule.InvokeBombCollectedExplodeInfo(
                ExplodedSlot, _slots.CollectDestroyChipsInfo(_damagedPositions, ExplodedSlot));
        Kill();
    }

    /// <summary>Answers the effect, which is not playing yet.</summary>
    protected virtual IEffect? EmitAndPrepareDestroyEffect(bool needInvokeDestroyingEvents)
    {
        // Copied because the effect may complete after the fields have changed. The handlers must
        // then report the content and hit of this explosion.
        var (creator, activator) = (Creator, HitActivator);
        if (needInvokeDestroyingEvents && creator is not null)
            Match3SceneSubmodule.InvokeSlotContentDestroyedEffectStarted(creator, activator);
        // With no effect to wait for, the destruction is reported at once and the caller has
        // nothing to play.
        if (_destroyingEffect.OrNone() is not { } template)
        {
            InvokeDestroyed();
            return null;
        }
        var effect = Content.Emit(template);
        effect.OnComplete += OnComplete;
        // The place comes from Init, but the depth stays that of the template.
        effect.Transform.Position = _destroyingEffectPosition with { Z = template.Transform.Position.Z };
        if (effect is SkeletalEffect skeletalEffect)
            skeletalEffect.SyncContainer = Transform;
        effect.Delay = (_explosionSettings.ExplosionHitReason & DelayedEffectReasons) != 0 ? Match3SceneSubmodule.M3Settings.BlowBombDelay : 0;
        effect.SceneObject.SetActive(false, "the explosion has not begun");
        return effect;

        void OnComplete()
        {
            // Lets one completion report once, even if the same effect object completes again
            // later.
            effect.OnComplete -= OnComplete;
            InvokeDestroyed();
        }

        void InvokeDestroyed()
        {
            if (needInvokeDestroyingEvents && creator is not null)
                Match3SceneSubmodule.InvokeSlotContentDestroyed(creator, activator);
        }
    }

    protected void AddImpulsesAround(Int2 position, List<Int2>? ignoredPositions = null) =>
        _explosionImpulseDistributor.AddImpulseToNearChipsByExplosionSettings(position, _explosionSettings, ignoredPositions);

    /// <summary>
    /// True when the slot accepted the hit. The two ways differ in the effect shown, not in the hit
    /// dealt.
    /// </summary>
    protected bool TryHitSlotWithSlotHitEffect(Slot slot) => _isSlotHitEffectBlocked
        ? slot.HitAndShowScoreEffect(_resultHit, null)
        : slot.HitAndPlayDefaultSlotHitEffect(_resultHit);

    /// <summary>
    /// The order matters: the cells must be found and locked before the first round, and the effect
    /// is started before the first wait.
    /// </summary>
    private async ValueTask ExplodeAsync(CancellationToken cancellation)
    {
        try
        {
            _damagedPositions.Clear();
            StartBlowWaves();
            PrepareSlotsForDamage();
            EmitAndPrepareDestroyEffect(_needInvokeDestroyingEvents)?.Play();
            // An extra hit for the exploded slot. It is not added to the damaged cells, and if the
            // pattern includes the centre, the first round hits the slot again.
            if (_explosionSettings.IsHitExplosionSlotAdditional && ExplodedSlot.Exists())
                TryHitSlotWithSlotHitEffect(ExplodedSlot);
            // When false, the run ends here without Kill, so the subclass has to end the exploder
            // itself.
            if (IsHitsSlotsBySteppedBlows)
                await HitSlotsAsync(cancellation);
        }
        catch (Exception exception) when (!cancellation.IsCancellationRequested)
        {
            // An exploder that stayed would keep the field busy for ever.
            Log.Exception(exception);
            Kill();
        }
    }

    private void StartBlowWaves()
    {
        // A missing slot matters only when there are waves to send, since each starts at its
        // position.
        if (_blowWaveSides.Count > 0 && ExplodedSlot is null)
        {
            Log.Error($"#PlayStartBlowWave#{Creator} :: _explodedSlot == null");
            return;
        }
        foreach (var side in _blowWaveSides)
        {
            var wave = new BlowWave(ExplodedSlot, SideUtils.ToInt2(side));
            _blowWaves.Add(wave);
            Match3SceneSubmodule.InvokeStartBlowWave(wave);
        }
    }

    /// <summary>
    /// Names the first thing that is missing, for the log. Null means that the cells can be looked
    /// for.
    /// </summary>
    private string? FindMissing() =>
        !ExplodedSlot.Exists() ? "_explodedSlot"
        : SessionInfoModule.CurrentSessionInfo?.Design is null ? "design"
        : _resultBlowPattern is null ? "_resultBlowPattern"
        : null;

    /// <summary>Rounds that a long frame delayed are made up for.</summary>
    private async ValueTask HitSlotsWithBlowStepDelayAsync(CancellationToken cancellation)
    {
        // Keeps the list that was current at the start, because OnKill puts an empty one into the
        // field.
        var rounds = _templatePointsInRounds;
        var start = GameTime.Scaled.Now;
        for (var next = 0; next < rounds.Count && !cancellation.IsCancellationRequested;)
        {
            // The target follows from the time passed, not from the number of waits. With a step
            // of 0.1, time 0 gives round 0. If the next look comes at 0.25, the ceiling of 2.5 is
            // 3 and rounds 1 to 3 are hit together. The cap keeps a late frame within the last
            // round.
            var target = Math.Min((int)Math.Ceiling((GameTime.Scaled.Now - start) / _blowStepDelay), rounds.Count - 1);
            for (; next <= target; next++)
                HitSlots(rounds[next]);
            // No wait follows the last round, so the report and Kill come right after it.
            if (next < rounds.Count)
                await Wait.Seconds(_blowStepDelay, cancellation: cancellation);
        }
    }

    private void HitSlots(List<Int2> round)
    {
        for (var i = round.Count - 1; i >= 0; i--)
        {
            if (!_slots.TryGetSlot(round[i], out var slot) || slot.IsImaginary)
                continue;
            // The impulse is given before the hit, and even if the slot then refuses it. The whole
            // round is passed as ignored, since its cells are being hit themselves.
            AddImpulsesAround(round[i], round);
            if (!TryHitSlotWithSlotHitEffect(slot))
                continue;
            Match3SceneSubmodule.InvokeSlotAfterHit(slot, _resultHit);
            _damagedPositions.Add(round[i]);
        }
    }
}
