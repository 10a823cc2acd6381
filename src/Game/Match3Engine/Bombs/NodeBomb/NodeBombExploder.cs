/*
 * Contract between a colour bomb and the code that carries out its strike. Init takes in the slot,
 * partner, effects and hit, and Explode then starts the work without arguments, so Init has to
 * come first. Target lookup and the chip destroying effect are shared helpers for subclasses.
 */
using Orvat.DeveVudodad.Match3.Impl.Core.Items.Chips;

namespace Orvat.DeveVudodad.Match3.Impl.Core.Items.Bombs;

/// <summary>Carries out the explosion of a colour bomb.</summary>
public abstract class NodeBombExploder : ILiveContent, IExploder
{
    [Inject] protected Slots _slots = null!;

    public Slots Slots => _slots;

    /// <summary>
    /// Settable only from this class and its subclasses; null while no slot has been given.
    /// </summary>
    public Slot? ExplodedSlot { get; protected set; }

    public virtual IExploder? ParentExploder { get; protected set; }

    /// <summary>The template of the partner in a mix.</summary>
    public virtual BaseChip? SecondChipOriginal => null;

    public MatchThreeSettings M3Settings => Match3SceneSubmodule.M3Settings;

    public abstract void Init(
        Slot explodedSlot, BaseChip? secondChip, LocalMixingConfig mixingConfig, StrikeEffect? strikeEffect,
        IEffect? chargeChipEffect, IEffect? chargeBonusEffect, IEffect? chipDestroyingEffect, ExplosionSettings explosionSettings,
        HitInfo hit, bool isSlotFallingDisabledDuringMixing, NodeBombActivationEffect? activationEffect, NodeBomb activatedBomb,
        bool needInvokeInitializeExploder);

    /// <summary>
    /// Returns nothing to wait on; the awaitable, cancellable form is ExplodeAsync, which stays
    /// protected.
    /// </summary>
    public abstract void Explode();

    /// <summary>
    /// Takes no partner, since a tap sets the bomb off alone.
    /// </summary>
    public abstract bool HasTargetsOnTapActivation();

    protected abstract ValueTask ExplodeAsync(CancellationToken cancellation);

    protected override void OnKill() => throw new NotImplementedException();

    protected override void OnSceneObjectDestroyed() => throw new NotImplementedException();

    protected void PlayChipDestroyingEffect(Slot slot) => throw new NotImplementedException();

    protected List<Slot> GetSelectorTargets(BaseChip? secondChip) => throw new NotImplementedException();

    protected List<Slot> GetOrderedSelectorTargets(TargetSelectorContainer container, BaseChip? secondChip, List<Slot>? invalidTargets) =>
        throw new NotImplementedException();
}
