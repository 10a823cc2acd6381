/*
 * A chip that holds the authored data of a mass strike and leaves the strike itself to a
 * NodeBombExploder. The partner decides the behaviour: GetLocalMixingConfig picks one of two
 * configs, and the same optional partner is passed on to PrepareExploder. Effects, explosion
 * settings and the hit made here match what the exploder's Init takes.
 */
using System.Collections;
using Orvat.DeveVudodad.Match3.Impl.Core.Items.Chips;

namespace Orvat.DeveVudodad.Match3.Impl.Core.Items.Bombs;

/// <summary>Strikes many slots at once, each by a flight of its own: the colour bomb.</summary>
public class NodeBomb : BaseChip, IBomb, IMixable, ICarpetFillableContent
{
    /// <summary>For going off alone.</summary>
    [Authored] private LocalMixingConfig _selfHitBehaviour = new();

    /// <summary>For a mix with another chip.</summary>
    [Authored] private LocalMixingConfig _simpleChipHitBehaviour = new();

    [Authored] protected StrikeEffect? _strikeEffect = null;
    [Authored] protected IEffect? _chargeChipEffect = null;
    [Authored] protected IEffect? _chargeBonusEffect = null;
    [Authored] protected IEffect? _chipDestroyingEffect = null;
    [Authored] protected SceneObject? _graphicsContainer = null;
    [Authored] private int _mixingPriority = 0;
    [Authored] private int _destroyReward = 0;
    /// <summary>
    /// Separate from the hit reason inside the explosion settings, which starts as BombExplosion,
    /// while this one starts at the enum's zero value.
    /// </summary>
    [Authored] protected HitReason _explosionType = default;
    /// <summary>
    /// The null! only quiets the compiler; the field is null until authored data fills it.
    /// </summary>
    [Authored] protected NodeBombExploder _exploder = null!;
    /// <summary>
    /// Unless authored otherwise the radius is 1, which makes the impulse matrix 2 * 1 + 1 = 3
    /// places wide.
    /// </summary>
    [Authored] protected ExplosionSettings _explosionSettings = new();
    [Authored] protected bool _isSlotFallingDisabledDuringMixing = true;
    [Authored] private bool _isKilledInMix = false;
    [Authored] private float _lastBlowDelay = 0;

    public LocalMixingConfig SelfHitBehaviour => _selfHitBehaviour;

    public LocalMixingConfig SimpleChipHitBehaviour => _simpleChipHitBehaviour;

    public bool IsExplodedOnSwap => false;

    public bool IsExplodedOnTapBonusActivation { get; set; }

    public bool IsKilledInMix => _isKilledInMix;

    public int MixingPriority => _mixingPriority;

    public int DestroyReward => _destroyReward;

    public bool CanFillSlotWithCarpet => true;

    public virtual bool IsMarkedForDestroy { get; set; }

    public override void Initialize() => throw new NotImplementedException();

    public virtual IEnumerator Destroying() => throw new NotImplementedException();

    public IEnumerator Mixing(BaseChip? secondChip) => throw new NotImplementedException();

    public bool HasTargets() => throw new NotImplementedException();

    protected override void OnKill() => throw new NotImplementedException();

    /// <summary>
    /// Any partner at all, another bomb included, selects the simple chip config. The method is
    /// virtual, so a subclass can tell partners apart.
    /// </summary>
    protected virtual LocalMixingConfig GetLocalMixingConfig(BaseChip? secondChip) =>
        secondChip is null ? _selfHitBehaviour : _simpleChipHitBehaviour;

    protected NodeBombExploder PrepareExploder(BaseChip? secondChip, bool needInvokeInitializeExploder) =>
        throw new NotImplementedException();

    protected HitInfo CreateNodeBombHitInfo() => throw new NotImplementedException();

    /// <summary>
    /// Without a container the call does nothing.
    /// </summary>
    protected void SetActiveGraphicContainerIfExists(bool isActive) => _graphicsContainer?.SetActive(isActive);
}
