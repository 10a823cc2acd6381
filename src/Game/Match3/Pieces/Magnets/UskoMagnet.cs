/*
 * Finds the partner of a magnet and keeps what the two have in common. PostFieldInitialize asks
 * the path finder for the magnet's role; the drain magnet calls Join, which links both ways and
 * gives both the same rainbow list and the same SharedLife, while a magnet without a partner
 * removes itself. From then on Layer, the processed damage and the destroy mark read and write one
 * object from either side. Other methods turn the glow and the tail toward the next rainbow and
 * play the tap and hint animations. OnKill undoes the link, so the instance can be set up anew.
 */
using System.Collections;
using Orvat.DeveVudodad.Match3.Impl;
using Orvat.DeveVudodad.Match3.Impl.Core;
using Orvat.DeveVudodad.Match3.Impl.Core.Features.MatchThreeSwap;
using Orvat.DeveVudodad.Match3.Impl.Core.Items;
using Orvat.DeveVudodad.Match3.Impl.Core.Items.Bombs;
using Orvat.Framework.OrvatTween;

namespace Orvat.HollinOfUsko.Match3.Impl;

/// <summary>
/// One of two magnets with a rainbow between them. Each hit on either pulls it one slot along the rainbow, and when they meet, they sweep the field.
/// </summary>
public sealed partial class UskoMagnet : DestroyableMatch3Block, ILifeCoupledContent, IExplodeOnDestroy
{
    [Inject] private MagnetsRainbowPathFinder _magnetsRainbowPathFinder = null!;
    [Inject] private IComeBackLocker _comeBackLocker = null!;
    [Authored] private RainbowTile _rainbowTailTemplate = null!;
    [Authored] private float _rainbowTailIdleGradient = 0;
    [Authored] private float _rainbowTailHideGradient = 1;
    [Authored] private SceneObject _idleEffectsContainer = null!;
    [Authored] private ITweenSequenceData? _directedGlowRotationTween = null;
    [Authored] private Transform _directedGlowTransform = null!;
    [Authored] private IEffect? _tapEffect = null;
    [Authored] private IEffect? _hintEffect = null;
    [Authored] private Transform _tweenAnimationsTarget = null!;
    [Authored] private ITweenSequenceData? _tapTween = null;
    [Authored] private ITweenSequenceData? _hintTween = null;
    private readonly List<BaseSlotContent?> _lifeCoupledContent = [];
    /// <summary>
    /// One list for both magnets after Join, ordered from the drain magnet to the source, so a
    /// removal by one shows at once in the other.
    /// </summary>
    private List<RainbowElementPathData> _rainbows = [];
    private UskoMagnet? _otherMagnet;
    private RainbowTile? _rainbowTailInstance;
    private ITweenSequence? _lastPlayedRotationTween;
    private ITweenSequence? _lastTweenAnimation;
    /// <summary>
    /// Says from which end of _rainbows FindRainbow counts: the front for the drain magnet, the
    /// back for the source.
    /// </summary>
    private bool _isDrainMagnet;
    private bool _isTweenAnimationPlayed;

    /// <summary>Joined magnets have one life.</summary>
    private SharedLife _life = new();

    /// <summary>
    /// Raised on both magnets by Join, when link, list and Layer are in place but glow and tail are
    /// not yet turned.
    /// </summary>
    public event Action<UskoMagnet>? OnOtherMagnetSet;

    public override MagnetView View => field ??= SceneObject.RequireComponent<MagnetView>();

    public IReadOnlyList<BaseSlotContent?> LifeCoupledContent => _lifeCoupledContent;

    public override bool IsPartOfMechanic => true;

    /// <summary>How many rainbows are left between both.</summary>
    public override int Layer
    {
        get => _life.Layer;
        set => _life.Layer = value;
    }

    public override int CountProcessedLayerDamage
    {
        get => _life.CountProcessedLayerDamage;
        set => _life.CountProcessedLayerDamage = value;
    }

    /// <summary>Nothing comes back while the magnets are about to meet.</summary>
    public override bool IsMarkedForDestroy
    {
        get => _life.IsMarkedForDestroy;
        set
        {
            _life.IsMarkedForDestroy = value;
            if (value)
                _comeBackLocker.AddLocker(this);
            else
                _comeBackLocker.RemoveLocker(this);
        }
    }

    public override void Initialize()
    {
        base.Initialize();
        _isApplyHitProcessing = _isTweenAnimationPlayed = _isMoving = _isFieldExplosionStarted = false;
        _isVisuallyInLastMoveSlot = true;
        _magnetAdvance = 0;
        // The old animation is stopped before its target is reset, or it could go on moving the
        // target.
        _lastTweenAnimation?.Stop();
        _tweenAnimationsTarget.Reset();
        _idleEffectsContainer.SetActive(true);
        _rainbowTailInstance = Content.Emit(_rainbowTailTemplate);
        PutTailBack();
    }

    /// <summary>The magnet that the rainbow leads to joins both.</summary>
    public override void PostFieldInitialize()
    {
        // Join may already have run from the other magnet, and a magnet without a slot has no
        // place on a path.
        if (_otherMagnet is not null || !ParentSlot.Exists())
            return;
        _isDrainMagnet = _magnetsRainbowPathFinder.IsDrainMagnet(this);
        // A source magnet whose drain has yet to run fits neither branch and simply waits for that
        // drain to call Join.
        if (_isDrainMagnet && _magnetsRainbowPathFinder.GetRainbowPathToSourceMagnet(this) is { SourceMagnet: { } source } path)
            Join(source, path.RainbowsBetweenMagnets);
        else if (_isDrainMagnet || !IsSourceMagnet())
            LeaveOut();
    }

    public override void Repaint(ItemColor color)
    {
        base.Repaint(color);
        View.PlayColorChange(Transform);
    }

    public override void OnPress(Slot slot)
    {
        if (_isTweenAnimationPlayed)
            return;
        base.OnPress(slot);
        PlayTweenAnimation(_tapTween, null);
        if (_tapEffect is not null)
            Content.EmitEffectAndPlay(_tapEffect, Transform);
    }

    public override IEnumerator StartGlitting(Action? onComplete)
    {
        // The base gets null so that onComplete is left to this method: it is called below when no
        // hint can play, or else by the hint tween when it ends.
        StartRoutine(base.StartGlitting(null));
        if (_isTweenAnimationPlayed || _hintTween is null)
        {
            onComplete?.Invoke();
            yield break;
        }
        if (_hintEffect is not null)
            Content.EmitEffectAndPlay(_hintEffect, Transform);
        PlayTweenAnimation(_hintTween, onComplete);
    }

    /// <summary>The length of the rainbow says how many layers there are.</summary>
    public override SlotContentData GetSlotContentData(Slot fromSlot)
    {
        var data = base.GetSlotContentData(fromSlot);
        data[LevelItemAttributes.LAYER].Int = 1;
        return data;
    }

    protected override void OnKill()
    {
        base.OnKill();
        // Holds that MoveTo has not released yet are given back here, so that a killed magnet
        // leaves none on the field.
        while (_fieldLocks > 0)
            ReleaseField();
        _rainbowTailInstance?.Kill();
        _rainbowTailInstance = null;
        if (_otherMagnet is { } other)
            other._otherMagnet = null;
        _otherMagnet = null;
        // The life and the list are replaced, not emptied, because the other magnet may still hold
        // the same objects; clearing them here would change its Layer and its path.
        _life = new SharedLife();
        _lifeCoupledContent.Clear();
        _rainbows = [];
    }

    private void Join(UskoMagnet source, List<RainbowElementPathData> rainbows)
    {
        (_otherMagnet, source._otherMagnet) = (source, this);
        _rainbows = source._rainbows = rainbows;
        source._isDrainMagnet = false;
        // The source takes over the drain's object, so setting Layer once counts for both: three
        // rainbows give both magnets Layer 3.
        source._life = _life;
        Layer = rainbows.Count;
        _lifeCoupledContent.Add(source);
        source._lifeCoupledContent.Add(this);
        OnOtherMagnetSet?.Invoke(source);
        source.OnOtherMagnetSet?.Invoke(this);
        foreach (var magnet in (ReadOnlySpan<UskoMagnet>)[this, source])
        {
            magnet.TurnToRainbow();
            magnet.TurnTail();
        }
        base.PostFieldInitialize();
    }

    /// <summary>Its drain may come later.</summary>
    private bool IsSourceMagnet() => GetAll<UskoMagnet>(other =>
        other != this && other.ParentSlot.Exists() && _magnetsRainbowPathFinder.IsDrainMagnet(other)
        && _magnetsRainbowPathFinder.GetRainbowPathToSourceMagnet(other).SourceMagnet == this).Count > 0;

    private void LeaveOut()
    {
        Log.Error($"The magnet at {ParentSlot} has no other to meet and is left out");
        Kill();
    }

    private void PlayTweenAnimation(ITweenSequenceData? data, Action? onComplete)
    {
        // Without data onComplete is not called, so a caller that relies on it has to check first,
        // as StartGlitting does.
        if (data is null)
            return;
        _isTweenAnimationPlayed = true;
        _lastTweenAnimation = data.CreateTweenSequence(_tweenAnimationsTarget).OnComplete(() =>
        {
            // Cleared before the callback, which may then start another animation.
            _isTweenAnimationPlayed = false;
            onComplete?.Invoke();
        }).Play(0);
    }

    /// <summary>The direction of the next rainbow, or of the other magnet, in degrees.</summary>
    private int GetConnectionAngle() => (FindRainbow(1)?.RainbowSlot ?? _otherMagnet?.ParentSlot) is { } connected && ParentSlot is { } slot
        ? SideUtils.ToAngle(SideUtils.ToSide(connected.position - slot.position))
        : 0;

    private void TurnToRainbow()
    {
        // Where they meet, neither has anything left to turn to.
        if (_otherMagnet?.ParentSlot == ParentSlot)
            return;
        if (_directedGlowRotationTween is null)
        {
            Log.Error("#UskoMagnet# Unable to play glow rotation tween because _directedGlowRotationTween is null!");
            return;
        }
        // The values are written into the data before the sequence is created from it. The turn
        // gets the duration of a move, as Step starts both together.
        if (_directedGlowRotationTween.GetValueObject<TweenSwapValueObject>() is { } turn)
            (turn.Duration, turn.To) = (new Duration(_moveDuration), new Vector3(0, 0, GetConnectionAngle()));
        // Two turns at once would pull the same transform to different angles.
        _lastPlayedRotationTween?.Stop();
        _lastPlayedRotationTween = _directedGlowRotationTween.CreateTweenSequence(_directedGlowTransform).Play(0);
    }

    /// <summary>The tail joins the magnet to its first rainbow. Its picture points up.</summary>
    private void TurnTail()
    {
        if (_rainbowTailInstance is not { } tail)
            return;
        // A connection at 90 degrees needs no rotation, while one at 0 needs -90.
        tail.Transform.LocalRotation = new Vector3(0, 0, GetConnectionAngle() - 90);
        tail.Render.IsFlippedX = _isDrainMagnet;
    }

    /// <summary>
    /// The reset also clears the rotation, so TurnTail has to follow where the angle matters, as it
    /// does in EatRainbow and Join.
    /// </summary>
    private void PutTailBack()
    {
        if (_rainbowTailInstance is not { } tail)
            return;
        tail.SceneObject.SetParent(SceneObject);
        tail.Transform.Reset();
        tail.SetMoveOnGradient(_rainbowTailIdleGradient);
    }

    /// <summary>
    /// Each magnet starts with its own. Join makes the source point to the drain's, and OnKill
    /// parts them by giving the killed magnet a new object.
    /// </summary>
    private sealed class SharedLife
    {
        public int Layer { get; set; }

        public int CountProcessedLayerDamage { get; set; }

        public bool IsMarkedForDestroy { get; set; }
    }
}
