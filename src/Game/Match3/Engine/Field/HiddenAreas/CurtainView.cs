/*
 * Shows a curtain: cloth, rod and a rope of segments with the counter at its end. Setup builds the
 * segments and a HangingRope that simulates them; OnUpdate advances it, and PlaceRope lays
 * segments and counter along its points. To open the curtain, StopSwinging drops the simulation,
 * CollapseRope draws the rope in and CollapseCurtain shrinks the cloth and switches the object
 * off. The collapses are coroutines that the caller has to run, and swinging has to stop before
 * the rope collapses, since both move the same transforms.
 */
using System.Collections;
using Engine.Animation;

namespace Orvat.DeveVudodad.Match3.Impl.Core;

/// <summary>A curtain on its rod, with a counter that hangs from a rope.</summary>
public sealed class CurtainView : BaseHiddenAreaView
{
    /// <summary>
    /// Ordered from the knot to the counter: segment i spans the rope's points i and i + 1.
    /// </summary>
    private readonly List<RopeSegment> _ropeSegments = [];
    [Authored] private SpriteRenderer? _curtainFringeSpriteRenderer = null;
    [Authored] private SpriteRenderer? _curtainShadowSpriteRenderer = null;
    [Authored] private SpriteRenderer? _curtainSeparatorSpriteRenderer = null;
    [Authored] private SpriteRenderer? _rodSpriteRenderer = null;

    /// <summary>The knot from which the rope hangs.</summary>
    [Authored] private Transform _ropeRoot = null!;

    [Authored] private RopeSegment _ropeSegmentOriginal = null!;
    [Authored] private CurtainTargetCounter _targetCounter = null!;
    [Authored] private float _rodTopOffset = 0;
    [Authored] private float _ropeSegmentLength = 0.2f;
    [Authored] private float _ropeLengthOffset = 0;
    [Authored] private int _startRopeSegmentSortingOrder = 0;

    /// <summary>How far the rope's links may bend, in degrees: at the knot, and at the counter.</summary>
    [Authored] private float _startAbsRopeSegmentAngleLimit = 180;

    [Authored] private float _endAbsRopeSegmentAngleLimit = 180;
    [Authored] private float _rodLengthOffset = 0;

    /// <summary>What is left of the cloth when it is drawn up.</summary>
    [Authored] private float _heightWhichTriggersDestroyingAnimationPlaying = 0;

    /// <summary>None while the rope doesn't swing freely.</summary>
    private HangingRope? _rope;

    /// <summary>
    /// Segments that the collapse has destroyed so far; added to those still in the list, it gives
    /// the count at the start.
    /// </summary>
    private int _removedRopeSegmentsCount;

    public CurtainTargetCounter TargetCounter => _targetCounter;

    public override void Setup(BaseHiddenArea hiddenArea)
    {
        // CollapseCurtain leaves the object inactive, so a view that is used again has to be
        // switched on.
        SceneObject.SetActive(true);
        base.Setup(hiddenArea);
        // An area of another type is logged and gets only the base view; counter, rod and rope are
        // skipped.
        if (hiddenArea is not Curtain curtain)
        {
            Log.Exception(new ArgumentException(
                $"#CurtainView# Unable to setup view for hidden area of type {hiddenArea.GetType()}", nameof(hiddenArea)));
            return;
        }
        _targetCounter.InitializeView(curtain.TargetColor);
        SetupRodView(curtain);
        SetupRopeAndTargetCounterView();
    }

    /// <summary>
    /// Does nothing once the rope has stopped swinging.
    /// </summary>
    public void PushCounter(Vector2 impulse) => _rope?.Push(impulse);

    /// <summary>Leaves rope and counter to whoever moves them from now on.</summary>
    public void StopSwinging() => _rope = null;

    public IEnumerator ChangeRopeSegmentsScale(Vector3 start, Vector3 target, float duration) => Progress(duration, share =>
    {
        foreach (var segment in _ropeSegments)
            segment.Transform.LocalScale = Vector3.Lerp(start, target, share);
    });

    /// <summary>Draws the rope in at the knot, and the counter with it.</summary>
    public IEnumerator CollapseRope(float duration)
    {
        // The counter hangs below the knot, so its negative Y becomes a positive length. It is
        // read when CollapseRope is called, not at the first step, because this method is no
        // iterator itself.
        var length = -_targetCounter.Transform.LocalPosition.Y;
        var before = 0f;
        return Progress(duration, share =>
        {
            // Removal comes first, so that the loop below no longer touches destroyed segments.
            RemoveRopeSegmentsByCollapseProgress(share);
            // Moves only by the share gained since the last step: with length 2 and shares 0.25
            // and then 0.6, the steps are 0.5 and 0.7, together 1.2.
            var way = new Vector3(0, length * (share - before), 0);
            foreach (var segment in _ropeSegments)
                segment.Transform.Position += way;
            _targetCounter.Transform.Position += way;
            before = share;
        });
    }

    /// <summary>Draws the cloth up to the rod, where it disappears.</summary>
    public IEnumerator CollapseCurtain(float duration)
    {
        var start = GameTime.Scaled.Now;
        // A duration of zero skips the loop, so the division below never sees it.
        while (GameTime.Scaled.Now < start + duration)
        {
            SetCurtainViewByCollapseProgress((float)(GameTime.Scaled.Now - start) / duration);
            yield return null;
        }
        SceneObject.SetActive(false, "the curtain is open");
    }

    protected override void SetupBackgroundView()
    {
        base.SetupBackgroundView();
        // Fringe, shadow and separator share the size of the background, so they have to follow it
        // here too.
        ResizeCloth(StartBackgroundSpriteSize);
    }

    protected override void OnUpdate()
    {
        // A rope that is gone gives null here, which is not true, so nothing overrides whoever
        // moves the segments then.
        if (_rope?.Advance(GameTime.Delta) == true)
            PlaceRope(_rope.Points);
    }

    private static IEnumerator Progress(float duration, Action<float> show)
    {
        var start = GameTime.Scaled.Now;
        // Run to its end, this calls show at least once and last with a share of exactly 1, so the
        // final state is reached. A duration of zero or less gets there in the first step.
        for (var share = 0f; share < 1;)
        {
            share = duration > 0 ? Math.Clamp((float)(GameTime.Scaled.Now - start) / duration, 0, 1) : 1;
            show(share);
            yield return null;
        }
    }

    private void SetupRodView(Curtain curtain)
    {
        if (_rodSpriteRenderer is null)
            return;
        // Half the occupied height is the distance from the centre to the top edge; the offset
        // shifts the rod from there.
        _rodSpriteRenderer.Transform.LocalPosition = new Vector3(0, OccupiedSlotsRectSize.Y / 2 + _rodTopOffset, 0);
        _rodSpriteRenderer.Size = _rodSpriteRenderer.Size with { X = _rodLengthOffset + Match3Settings.SlotSize * curtain.SizeX };
    }

    private void SetupRopeAndTargetCounterView()
    {
        // Setup may run again on the same view, so segments and the removed count of the last rope
        // go first.
        foreach (var segment in _ropeSegments)
            segment.SceneObject.Destroy();
        _ropeSegments.Clear();
        _removedRopeSegmentsCount = 0;
        var length = OccupiedSlotsRectSize.Y / 2 + _ropeLengthOffset;
        // Rounds up so that the rope covers the whole length: 1.5 in segments of 0.4 is 3.75,
        // hence 4. A segment length of zero or less gives no segments instead of a division by
        // zero.
        var count = _ropeSegmentLength > 0 ? Math.Max(0, (int)MathF.Ceiling(length / _ropeSegmentLength)) : 0;
        for (var i = 0; i < count; i++)
        {
            var segment = _ropeSegmentOriginal.SceneObject.Create(_ropeRoot.SceneObject).RequireComponent<RopeSegment>();
            segment.SceneObject.SetActive(true);
            segment.SpriteRenderer.SortingOrder = _startRopeSegmentSortingOrder + i;
            _ropeSegments.Add(segment);
        }
        // The counter becomes a child of the knot, so the rope's last point can serve as its local
        // position.
        _targetCounter.SceneObject.SetParent(_ropeRoot.SceneObject, ParentMode.Reset);
        // Icon and text take the two orders after the last segment: a start of 10 with 4 segments
        // gives 10 to 13, then 14 and 15.
        _targetCounter.TargetIcon.SortingOrder = _startRopeSegmentSortingOrder + count;
        _targetCounter.CounterText.SortingOrder = _startRopeSegmentSortingOrder + count + 1;
        _rope = new HangingRope(count, _ropeSegmentLength, _startAbsRopeSegmentAngleLimit, _endAbsRopeSegmentAngleLimit);
        PlaceRope(_rope.Points);
    }

    /// <summary>
    /// Needs one point more than there are segments; the last point carries the counter.
    /// </summary>
    private void PlaceRope(ReadOnlySpan<Vector2> points)
    {
        for (var i = 0; i < _ropeSegments.Count; i++)
        {
            var link = points[i + 1] - points[i];
            _ropeSegments[i].Transform.LocalPosition = points[i].To3D();
            // The angle is measured from straight down: a link of (0, -1) gives 0 degrees, one of
            // (1, 0) gives 90.
            _ropeSegments[i].Transform.LocalRotation = new Vector3(0, 0, float.RadiansToDegrees(MathF.Atan2(link.X, -link.Y)));
        }
        _targetCounter.Transform.LocalPosition = points[^1].To3D();
    }

    private void RemoveRopeSegmentsByCollapseProgress(float progress)
    {
        var startCount = _ropeSegments.Count + _removedRopeSegmentsCount;
        // Counts from the total, so rounding doesn't add up over the steps: of 10 segments, with
        // progress 0.34 and 2 already gone, Round(3.4) - 2 removes 1 more.
        var removed = (int)MathF.Round(progress * startCount) - _removedRopeSegmentsCount;
        if (removed <= 0)
            return;
        for (var i = 0; i < removed; i++)
            _ropeSegments[i].SceneObject.Destroy();
        _ropeSegments.RemoveRange(0, removed);
        _removedRopeSegmentsCount += removed;
        // Moves the rest down, so that the first segment left has the starting order again.
        foreach (var segment in _ropeSegments)
            segment.SpriteRenderer.SortingOrder -= removed;
    }

    private void SetCurtainViewByCollapseProgress(float progress)
    {
        var size = StartBackgroundSpriteSize with
        {
            Y = float.Lerp(StartBackgroundSpriteSize.Y, _heightWhichTriggersDestroyingAnimationPlaying, progress),
        };
        // Lifting by half of the lost height keeps the top edge of a centred sprite in place:
        // shrunk from 4 to 1, it moves up by 1.5.
        if (BackgroundSpriteRenderer is { } background)
            background.Transform.LocalPosition = new Vector3(0, (StartBackgroundSpriteSize.Y - size.Y) / 2, 0);
        ResizeCloth(size);
    }

    private void ResizeCloth(Vector2 size)
    {
        foreach (var part in new[]
            { BackgroundSpriteRenderer, _curtainFringeSpriteRenderer, _curtainShadowSpriteRenderer, _curtainSeparatorSpriteRenderer })
            if (part is not null)
                part.Size = size;
    }
}

/// <summary>A piece of a curtain's rope.</summary>
public sealed class RopeSegment : Component
{
    [Authored] private SpriteRenderer _spriteRenderer = null!;

    public SpriteRenderer SpriteRenderer => _spriteRenderer;
}
