/*
 * Forms the base of exploders that hit slots by a BlowPattern. An Init overload supplies the
 * creator, pattern, delays and hits, and must come before Explode. The protected virtual members
 * let subclasses change how slots are prepared, hit and shown with effects, while the injected
 * services are shared with them and also exposed through public properties.
 */
using Orvat.DeveVudodad.Match3.Impl.Core.BlowPatterns;
using Orvat.DeveVudodad.Match3.Impl.Core.Items.Bombs;

namespace Orvat.DeveVudodad.Match3.Impl.Core.Items;

/// <summary>Carries out one explosion of a bonus, round by round from its centre, and ends itself.</summary>
public class BasePatternBombExploder : ILiveContent, IExploder
{
    [Inject] protected Slots _slots = null!;
    [Inject] protected ExplosionImpulseDistributor _explosionImpulseDistributor = null!;
    [Inject] protected IComeBackLocker _comeBackLocker = null!;

    /// <summary>
    /// C# lets only the declaring class raise an event, so subclasses can subscribe to this one but
    /// not invoke it.
    /// </summary>
    public event Action? OnKilled;

    public Slots Slots => _slots;

    public ExplosionImpulseDistributor ExplosionImpulseDistributor => _explosionImpulseDistributor;

    public IComeBackLocker ComeBackLocker => _comeBackLocker;

    /// <summary>The bonus that exploded.</summary>
    public BaseSlotContent? Creator { get; private set; }

    /// <summary>The hit that set it off.</summary>
    public HitInfo HitActivator { get; private set; }

    /// <summary>
    /// The setter is private, so a subclass can override just the getter, for instance to report a
    /// parent from another source.
    /// </summary>
    public virtual IExploder? ParentExploder { get; private set; }

    protected virtual bool IsHitsSlotsBySteppedBlows => true;

    /// <summary>Starts from the place of the exploded slot.</summary>
    public void Init(
        BaseSlotContent creator, Slot? explodedSlot, ExplosionSettings explosionSettings, BlowPattern blowPattern,
        float firstStepDelay, float stepDelay, List<Side> waveSides, IEffect? bombDestroyingEffect, HitInfo hitActivator,
        HitInfo resultHit, bool isChipDestroyingEffectBlocked, bool needInvokeDestroyingEvents) => throw new NotImplementedException();

    /// <summary>
    /// Takes the effect position explicitly, whereas the other overload starts from the exploded
    /// slot. Only this one is virtual, so subclasses hook their own setup in here.
    /// </summary>
    public virtual void Init(
        BaseSlotContent creator, Slot? explodedSlot, ExplosionSettings explosionSettings, BlowPattern blowPattern,
        float firstStepDelay, float stepDelay, List<Side> waveSides, IEffect? bombDestroyingEffect, Vector3 effectPosition,
        HitInfo hitActivator, HitInfo resultHit, bool isChipDestroyingEffectBlocked, bool needInvokeDestroyingEvents) =>
        throw new NotImplementedException();

    /// <summary>
    /// Not virtual: a subclass shapes the explosion through the protected members below and leaves
    /// this entry point alone.
    /// </summary>
    public void Explode() => throw new NotImplementedException();

    protected override void OnKill() => throw new NotImplementedException();

    protected virtual void PrepareSlotsForDamage() => throw new NotImplementedException();

    /// <summary>
    /// A ValueTask may be awaited only once, so callers must not store the result and await it
    /// again.
    /// </summary>
    protected virtual ValueTask HitSlotsAsync(CancellationToken cancellation) => throw new NotImplementedException();

    protected virtual void EmitAndPrepareDestroyEffect(bool needInvokeDestroyingEvents) => throw new NotImplementedException();
}
