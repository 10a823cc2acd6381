/*
 * Counts chips of one colour and opens the covered slots when the count is full. Setup starts the
 * count and enters the curtain in the curtains system. HandleStartCollectionEffect then reports a
 * chip that sets off, and HandleReachedCollectionEffect one that lands, which updates the text,
 * pushes the counter and, on the last chip, calls PlayDestroying. The base class runs Destroying
 * from there: the counter is pulled and dropped, the cloth collapses while the rows come into
 * view, the slots are freed and the curtain kills itself.
 */
using System.Collections;
using Orvat.DeveVudodad.Match3.Impl.Core.Items;
using Orvat.DeveVudodad.Sound;
using Orvat.Framework.OrvatTween;

namespace Orvat.DeveVudodad.Match3.Impl.Core;

/// <summary>A hidden area that opens when enough chips of its colour have flown to its counter.</summary>
public sealed class Curtain : BaseHiddenArea, IColoredCounterMechanic
{
    private readonly ChipsToCollect _chips;
    [Inject] private CurtainsSystem _curtainsSystem = null!;
    [Authored] private CurtainView _curtainView = null!;
    [Authored] private CollectionEffect _collectionEffect = null!;
    [Authored] private CollectionEffect _bonusCombinationChipsCollectEffect = null!;
    [Authored] private IEffect? _rodSegmentDestroyingEffect = null;
    [Authored] private ISoundData? _curtainDestroyingSound = null;
    [Authored] private ISoundData? _pressSound = null;
    [Authored] private ISoundData? _curtainStartCollapseSound = null;
    [Authored] private IEffect? _chipReachCounterEffect = null;
    [Authored] private float _chipReachCounterEffectBlockDurationAfetrStart = 0;
    [Authored] private float _disableAsTargetOfCollectedColorChipsDelay = 0;
    [Authored] private ISoundData? _curteinChipCounterSound = null;
    [Authored] private Vector2 _impulseFromCollectionEffectToCaunter = default;
    [Authored] private ITweenSequenceData? _targetCounterDestroyingPullingTween = null;
    [Authored] private float _targetCounterDestroyingPullingYOffsetPerSlotOfHeight = 0;
    [Authored] private float _targetCounterDestroyingPullingDuration = 0;
    [Authored] private Vector3 _ropeSegmentsPullingScale = default;
    [Authored] private float _ropeCollapseDelay = 0;
    [Authored] private float _ropeCollapseDuration = 0;
    [Authored] private Vector2 _detachCaunterImpulse = default;
    [Authored] private float _collapseCurtainDelay = 0;
    [Authored] private float _collapseCurtainRowDuration = 0;
    [Authored] private float _afterCollapseKillDelay = 0;

    public Curtain() => _chips = new ChipsToCollect(this);

    public CollectionEffect CollectionEffect => _collectionEffect;

    public CollectionEffect BonusCombinationChipsCollectEffect => _bonusCombinationChipsCollectEffect;

    public Transform CounterTransform => TargetCounter.Transform;

    public ItemColor TargetColor { get; private set; }

    public int TargetQueueOrder { get; private set; }

    /// <summary>
    /// Reads and writes the unsent count, not the missing count that the counter shows.
    /// </summary>
    public int TargetCollectRemainedCount
    {
        get => _chips.Unsent;
        set => _chips.Unsent = value;
    }

    public bool CanBeTargetOfCollectedColorChip => _chips.IsOpen;

    ItemColor IColoredCounterMechanic.Color => TargetColor;

    private CurtainTargetCounter TargetCounter => _curtainView.TargetCounter;

    public override void Setup(HiddenAreaLevelData data)
    {
        // The order matters: the base sets the size that the view reads, the count must begin
        // before its text is written, and the curtains system gets the curtain only when it is
        // fully set up.
        base.Setup(data);
        TargetColor = data.TargetColor;
        _chips.Begin(data.TargetCount);
        TargetQueueOrder = data.Order;
        _curtainView.Setup(this);
        TargetCounter.SetCountText(_chips.Missing);
        _curtainsSystem.AddCurtain(this);
    }

    public override IEnumerator Destroying()
    {
        yield return PullCounter();
        yield return DropCounter();
        SoundModule.PlaySound(_curtainStartCollapseSound);
        // Runs beside the collapse, and both are given the same time: 4 rows of 0.25 seconds make
        // 1 second. Waiting for it afterwards makes sure that the last row is shown before the
        // slots are freed.
        var showing = Routine.Start(ShowRows());
        yield return _curtainView.CollapseCurtain(_collapseCurtainRowDuration * SizeY);
        yield return showing;

        SoundModule.PlaySound(_curtainDestroyingSound);
        // Plays one effect per column along the top row. With the lower left slot at y = 2 and a
        // height of 3, that is row 2 + 3 - 1 = 4.
        for (var x = 0; x < SizeX; x++)
            Content.EmitEffectAndPlay(
                _rodSegmentDestroyingEffect, _match3Field.SceneFolder,
                _match3Field.GetPositionByCoord(LeftBottomSlotPosition + new Int2(x, SizeY - 1)));
        // Comes before the event, so that its listeners find the slots already free. It also
        // empties OccupiedSlots, so the OnKill that follows has nothing left to show or free.
        FreeOccupiedSlots();
        Match3SceneSubmodule.InvokeHiddenAreaDestroyed(this);
        yield return new WaitForSecondsStable(_afterCollapseKillDelay);
        Kill();
    }

    /// <summary>
    /// Only sets the flag, which makes the curtain ignore presses. The destruction itself starts
    /// with PlayDestroying.
    /// </summary>
    public void MarkForDestroy() => IsMarkedForDestroy = true;

    public void HandleStartCollectionEffect() => _chips.Send(_disableAsTargetOfCollectedColorChipsDelay);

    public void HandleReachedCollectionEffect() => HandleReachedCollectionEffect(isFliedFromLeftSide: true);

    public void HandleReachedCollectionEffect(bool isFliedFromLeftSide)
    {
        // The landing is booked first, so that the text below already includes this chip.
        var isFull = _chips.Land();
        TargetCounter.SetCountText(_chips.Missing);
        PushCounter(isFliedFromLeftSide);
        _chips.ShowLanding(
            _chipReachCounterEffect, _curteinChipCounterSound, TargetCounter.TargetIcon.Transform, _chipReachCounterEffectBlockDurationAfetrStart);
        // Comes last because destroying begins by stopping the swing, which a later push would set
        // off again. PlayDestroying ignores further calls while it runs.
        if (isFull)
            PlayDestroying();
    }

    /// <summary>
    /// An empty or missing name fits any curtain; otherwise the name must match exactly, case
    /// included.
    /// </summary>
    public bool IsCurtainName(string? contentName) => string.IsNullOrEmpty(contentName) || contentName == SceneObject.Name;

    protected override void OnEnable()
    {
        base.OnEnable();
        // Paired with OnDisable, so a disabled curtain doesn't react to presses and the static
        // event doesn't hold on to it.
        Match3SceneSubmodule.OnSlotPress += OnSlotPress;
    }

    protected override void OnDisable()
    {
        Match3SceneSubmodule.OnSlotPress -= OnSlotPress;
        base.OnDisable();
    }

    protected override void OnKill()
    {
        base.OnKill();
        _curtainsSystem.RemoveCurtain(this);
    }

    protected override void OnSceneObjectDestroyed()
    {
        base.OnSceneObjectDestroyed();
        _curtainsSystem.RemoveCurtain(this);
    }

    private void OnSlotPress(Slot slot)
    {
        if (IsMarkedForDestroy || IsDestroying || !OccupiedSlots.Contains(slot))
            return;
        SoundModule.PlaySound(_pressSound);
        // A press straight above or below the counter counts as coming from the left.
        PushCounter(isFromLeftSide: slot.Transform.Position.X <= CounterTransform.Position.X);
    }

    private void PushCounter(bool isFromLeftSide)
    {
        // The authored impulse is meant for a push from the left. From the right only X changes
        // sign, so (2, 1) becomes (-2, 1).
        var impulse = _impulseFromCollectionEffectToCaunter;
        _curtainView.PushCounter(isFromLeftSide ? impulse : impulse with { X = -impulse.X });
    }

    /// <summary>The counter is pulled once, as on a bell rope, which draws the rope in.</summary>
    private IEnumerator PullCounter()
    {
        _curtainView.StopSwinging();
        // Without a tween, or without a strike value in it, only the counter's own movement is
        // left out. The rope still stretches and collapses with the same waits.
        if (_targetCounterDestroyingPullingTween?.GetValueObject<TweenStrikeValueObject>() is { } pull)
        {
            // Has to be set before the sequence is created from this data. The pull grows with the
            // curtain: 0.5 per slot and a height of 3 put the end 1.5 above the view's position.
            pull.SetEnd(_curtainView.Transform.Position + new Vector3(0, _targetCounterDestroyingPullingYOffsetPerSlotOfHeight * SizeY, 0));
            pull.Duration = new Duration(_targetCounterDestroyingPullingDuration);
            _targetCounterDestroyingPullingTween.CreateTweenSequence(CounterTransform).Play(0);
        }
        yield return _curtainView.ChangeRopeSegmentsScale(Vector3.One, _ropeSegmentsPullingScale, _targetCounterDestroyingPullingDuration);
        yield return new WaitForSecondsStable(_ropeCollapseDelay);
        // Isn't waited for, so the rope returns to its normal scale while it is already
        // collapsing.
        _curtainView.StartRoutine(
            _curtainView.ChangeRopeSegmentsScale(_ropeSegmentsPullingScale, Vector3.One, _targetCounterDestroyingPullingDuration));
        yield return _curtainView.CollapseRope(_ropeCollapseDuration);
    }

    private IEnumerator DropCounter()
    {
        TargetCounter.SceneObject.SetParent(SceneObject);
        var impulse = _detachCaunterImpulse;
        // The side is drawn at random, with even chances for the authored impulse and its mirror
        // image.
        TargetCounter.Fall(Randomness.Looks.Next(2) == 0 ? impulse : impulse with { X = -impulse.X });
        yield return new WaitForSecondsStable(_collapseCurtainDelay);
    }

    /// <summary>What lies behind the curtain comes into view as the cloth goes up.</summary>
    private IEnumerator ShowRows()
    {
        // Goes from the bottom row up, so a curtain with its lowest row at 2 and a height of 3
        // shows rows 2, 3 and 4. A row without slots still takes its time, which keeps the rest in
        // step with the cloth.
        for (var row = 0; row < SizeY; row++)
        {
            foreach (var slot in OccupiedSlots)
                if (slot.Y == LeftBottomSlotPosition.y + row)
                    ShowSlotContents(slot);
            yield return new WaitForSecondsStable(_collapseCurtainRowDuration);
        }
    }
}
