/*
 * Describes one curtain: the colour it collects, how many chips it still wants, and the authored
 * effects, sounds and timings of its end. The covered slots and destroy flags come from
 * BaseHiddenArea, the picture is a CurtainView, and CurtainsSystem is the injected partner that
 * deals with the curtains together. A chip is reported in two steps, the start of its flight and
 * its arrival, so chips in the air are a state of their own.
 */
using System.Collections;
using Orvat.DeveVudodad.Sound;
using Orvat.Framework.OrvatTween;

namespace Orvat.DeveVudodad.Match3.Impl.Core;

/// <summary>A hidden area that opens when enough chips of its colour have flown to its counter.</summary>
public sealed class Curtain : BaseHiddenArea
{
    [Inject] private CurtainsSystem _curtainsSystem = null!;
    [Inject] private MatchThreeSettings _match3Settings = null!;
    [Authored] private CurtainView _curtainView = null!;
    [Authored] private CollectionEffect _collectionEffect = null!;
    [Authored] private CollectionEffect _bonusCombinationChipsCollectEffect = null!;
    /// <summary>
    /// This effect and the other nullable effects, sounds and tween are optional for a curtain, so
    /// code that plays them has to allow for null.
    /// </summary>
    [Authored] private IEffect? _rodSegmentDestroyingEffect = null;
    [Authored] private ISoundData? _curtainDestroyingSound = null;
    [Authored] private ISoundData? _curtainStartCollapseSound = null;
    [Authored] private IEffect? _chipReachCounterEffect = null;
    [Authored] private float _chipReachCounterEffectBlockDurationAfetrStart = 0;
    [Authored] private float _disableAsTargetOfCollectedColorChipsDelay = 0;
    [Authored] private ISoundData? _curteinChipCounterSound = null;
    [Authored] private Vector2 _impulseFromCollectionEffectToCaunter = default;
    [Authored] private ITweenSequenceData? _targetCounterDestroyingPullingTween = null;
    /// <summary>
    /// Authored per slot of height and not as a whole distance, so the value means little without
    /// the height of the curtain.
    /// </summary>
    [Authored] private float _targetCounterDestroyingPullingYOffsetPerSlotOfHeight = 0;
    [Authored] private float _targetCounterDestroyingPullingDuration = 0;
    [Authored] private Vector3 _ropeSegmentsPullingScale = default;
    [Authored] private float _ropeCollapseDelay = 0;
    [Authored] private float _ropeCollapseDuration = 0;
    [Authored] private Vector2 _detachCaunterImpulse = default;
    [Authored] private float _collapseCurtainDelay = 0;
    [Authored] private float _collapseCurtainRowDuration = 0;
    [Authored] private float _afterCollapseKillDelay = 0;

    public CollectionEffect CollectionEffect => _collectionEffect;

    public CollectionEffect BonusCombinationChipsCollectEffect => _bonusCombinationChipsCollectEffect;

    /// <summary>
    /// Nullable, so a caller has to be ready for a curtain that gives no place to fly to.
    /// </summary>
    public Transform? CounterTransform => throw new NotImplementedException();

    public ItemColor TargetColor { get; private set; }

    public int TargetQueueOrder { get; private set; }

    /// <summary>Chips that are still to be sent on their way; may fall below 0.</summary>
    public int TargetCollectRemainedCount { get; set; }

    /// <summary>
    /// Only the curtain itself sets this. It is kept apart from TargetCollectRemainedCount, so a
    /// positive count alone doesn't tell that a chip may be sent here.
    /// </summary>
    public bool CanBeTargetOfCollectedColorChip { get; private set; }

    public override void Setup(HiddenAreaLevelData data) => throw new NotImplementedException();

    public override IEnumerator Destroying() => throw new NotImplementedException();

    public void HandleStartCollectionEffect() => throw new NotImplementedException();

    public void HandleReachedCollectionEffect(bool isFliedFromLeftSide) => throw new NotImplementedException();

    /// <summary>
    /// A null or empty name fits this curtain whatever it is called, so content that names no
    /// curtain isn't bound to one. Otherwise the name has to equal the scene object's exactly, case
    /// included: for an object named "Curtain_2", null and "Curtain_2" give true, while "curtain_2"
    /// gives false.
    /// </summary>
    public bool IsCurtainName(string? contentName) => string.IsNullOrEmpty(contentName) || contentName == SceneObject.Name;

    protected override void OnKill() => throw new NotImplementedException();
}
