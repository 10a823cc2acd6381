/*
 * Holds what exploders of a colour bomb share: the slots, the running level, the choice of targets
 * and the effect for a chip that is destroyed. NodeBomb emits an exploder, calls Init and then
 * either Explode or HasTargetsOnTapActivation. Init is where a subclass fills _mixingConfig,
 * _chipDestroyingEffect and ExplodedSlot; the helpers here read them, so they have to be used
 * after that call.
 */
using Orvat.DeveVudodad.Match3.Impl.Core.Items.Chips;
using Orvat.DeveVudodad.Match3.Impl.Core.Rules;

namespace Orvat.DeveVudodad.Match3.Impl.Core.Items.Bombs;

/// <summary>Carries out the explosion of a colour bomb.</summary>
public abstract class NodeBombExploder : ILiveContent, IExploder
{
    [Inject] protected Slots _slots = null!;

    /// <summary>The strikes in flight.</summary>
    protected readonly HashSet<StrikeEffect> _playableEffects = [];

    protected LocalMixingConfig _mixingConfig = null!;
    protected IEffect? _chipDestroyingEffect;

    public Slots Slots => _slots;

    public Slot? ExplodedSlot { get; protected set; }

    public virtual IExploder? ParentExploder { get; protected set; }

    /// <summary>The template of the partner in a mix.</summary>
    public virtual BaseChip? SecondChipOriginal => null;

    public MatchThreeSettings M3Settings => Match3SceneSubmodule.M3Settings;

    protected SessionInfo Session => SessionInfoModule.CurrentSessionInfo ?? throw new InvalidOperationException("No level is played");

    protected LevelRule Rule => Session.rule ?? throw new InvalidOperationException("The level has no rule yet");

    public abstract void Init(
        Slot explodedSlot, BaseChip? secondChip, LocalMixingConfig mixingConfig, StrikeEffect? strikeEffect,
        IEffect? chargeChipEffect, IEffect? chargeBonusEffect, IEffect? chipDestroyingEffect, ExplosionSettings explosionSettings,
        HitInfo hit, bool isSlotFallingDisabledDuringMixing, NodeBombActivationEffect? activationEffect, NodeBomb activatedBomb,
        bool needInvokeInitializeExploder);

    public abstract void Explode();

    public abstract bool HasTargetsOnTapActivation();

    protected abstract ValueTask ExplodeAsync(CancellationToken cancellation);

    protected override void OnKill()
    {
        Match3SceneSubmodule.InvokeExploderKill(this);
        base.OnKill();
    }

    protected override void OnSceneObjectDestroyed()
    {
        // Strikes still listed here are objects of their own, so they are killed along with the
        // exploder.
        foreach (var effect in _playableEffects)
            effect.OrNone()?.Kill();
        _playableEffects.Clear();
        base.OnSceneObjectDestroyed();
    }

    protected void PlayChipDestroyingEffect(Slot slot)
    {
        if (Content.EmitEffect(_chipDestroyingEffect, slot.Transform) is not { } effect)
            return;
        // The effect may have had another colour in its last life.
        var color = ItemColor.Uncolored;
        // A chip that the slot hit can destroy lends its colour and gives up its own animation in
        // favour of this effect; otherwise the effect is repainted as uncoloured.
        if (slot.CanChipBeDestroyedBySlotHit() && slot.Chip is { } chip)
        {
            chip.HideDestroyAnimation();
            color = chip.Colored?.Color ?? color;
        }
        effect.Repaint(color);
        effect.Play();
    }

    /// <summary>What each selector of the mix adds to those before it.</summary>
    protected List<Slot> GetSelectorTargets(BaseChip? secondChip)
    {
        var targets = new List<Slot>();
        if (_mixingConfig is not LocalMixingWithTargetSelectorConfig config)
        {
            // A config of another type does not break the explosion: it just gives no targets.
            Log.Info("#NodeBombExploder# Can't get targets for nodeBomb _mixingConfig is not LocalMixingWithTargetSelectorConfig");
            return targets;
        }
        // Each selector gets the targets found so far as invalid ones. Its answer is a finished
        // list before AddRange starts, so the list it reads does not grow under it. The order
        // holds within one selector, not across them: squared distances 4 and 1 from the first and
        // 9 from the second stay 4, 1, 9.
        foreach (var container in config.SlotsSelector)
            targets.AddRange(GetOrderedSelectorTargets(container, secondChip, targets));
        if (Rule.IsMegaPinwheelEnabled && config.MegaPinwheelAdditionalSlotsSelector is { } additional)
            targets.AddRange(GetOrderedSelectorTargets(additional, secondChip, targets));
        return targets;
    }

    /// <summary>The farthest first.</summary>
    protected List<Slot> GetOrderedSelectorTargets(TargetSelectorContainer container, BaseChip? secondChip, List<Slot>? invalidTargets) =>
        [.. container.GetTargets(Session, _slots, secondChip, invalidTargets)
            .OrderByDescending(target => target.position.SqrDistanceTo(ExplodedSlot!.position))];
}
