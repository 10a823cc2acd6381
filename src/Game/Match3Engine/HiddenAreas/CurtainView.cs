/*
 * Adds the parts of a curtain to the picture of a hidden area: fringe, shadow, separator, rod,
 * rope and counter. The end of a curtain is split into three coroutines, for the scale of the rope
 * segments, the collapse of the rope and the collapse of the curtain. Their durations come from
 * the caller, so timing is authored in Curtain and not here.
 */
using System.Collections;

namespace Orvat.DeveVudodad.Match3.Impl.Core;

/// <summary>A curtain on its rod, with a counter that hangs from a rope.</summary>
public sealed class CurtainView : BaseHiddenAreaView
{
    /// <summary>
    /// The renderers and rope parts are nullable, so a curtain may lack some of them; the counter
    /// is declared as required.
    /// </summary>
    [Authored] private SpriteRenderer? _curtainFringeSpriteRenderer = null;
    [Authored] private SpriteRenderer? _curtainShadowSpriteRenderer = null;
    [Authored] private SpriteRenderer? _curtainSeparatorSpriteRenderer = null;
    [Authored] private SpriteRenderer? _rodSpriteRenderer = null;
    [Authored] private Transform? _ropeRoot = null;
    [Authored] private Transform? _ropeKnot = null;
    [Authored] private RopeSegment? _ropeSegmentOriginal = null;
    [Authored] private CurtainTargetCounter _targetCounter = null!;
    [Authored] private float _rodTopOffset = 0;
    [Authored] private float _ropeSegmentLength = 0;
    [Authored] private float _ropeLengthOffset = 0;
    [Authored] private int _startRopeSegmentSortingOrder = 0;
    /// <summary>
    /// An absolute angle, like the end limit that follows, so one value stands for both directions
    /// of swing.
    /// </summary>
    [Authored] private float _startAbsRopeSegmentAngleLimit = 0;
    [Authored] private float _endAbsRopeSegmentAngleLimit = 0;
    [Authored] private float _rodLengthOffset = 0;
    [Authored] private float _heightWhichTriggersDestroyingAnimationPlaying = 0;

    public CurtainTargetCounter TargetCounter => _targetCounter;

    public override void Setup(BaseHiddenArea hiddenArea) => throw new NotImplementedException();

    public IEnumerator ChangeRopeSegmentsScale(Vector3 start, Vector3 target, float duration) => throw new NotImplementedException();

    public IEnumerator CollapseRope(float duration) => throw new NotImplementedException();

    public IEnumerator CollapseCurtain(float duration) => throw new NotImplementedException();
}
