/*
 * Builds and animates the pieces of a line. SetupView makes them once from Layer; after that
 * PlayPieceViewDestroying takes one off for each shown hit and goes by the list of pieces, because
 * Layer drops as soon as a hit is counted and may be ahead of the picture. The pieces behind the
 * head hang under the column body, which shakes as a whole, while a pull moves them one by one in
 * its local space. DestroyAllPieces clears everything without showing a break.
 */
using System.Collections;
using Orvat.DeveVudodad.Match3.Impl.Core;
using Orvat.DeveVudodad.Match3.Impl.Core.Items;
using Orvat.Framework.OrvatTween;

namespace Orvat.HollinOfUsko.Match3.Impl;

/// <summary>How a line looks: a head, a piece for each slot behind it, and a tail.</summary>
public partial class UskoCompositeLineBlocker
{
    /// <summary>
    /// Holds neither head nor tail. Index 0 is the piece next to the head, the one that
    /// PlayBodyPieceDestroying takes off.
    /// </summary>
    private readonly List<UskoColumnPieceView> _bodyPieces = [];
    [Inject] private IInstantiator _instantiator = null!;
    [Authored] private float _columnPiecesRotation = 0;
    [Authored] private UskoColumnHead _headOriginal = null!;
    [Authored] private UskoColumnPieceView _tailOriginal = null!;
    [Authored] private List<UskoColumnPieceView> _bodyPiecesVariantsOriginal = [];
    [Authored] private Vector3 _offsetShadow = Vector3.Zero;
    [Authored] private float _shakingDuration = 0;
    [Authored] private SceneObject _columnBodyTransform = null!;
    [Authored] private ITweenSequenceData? _columnBodyShackingTween = null;
    [Authored] private IEffect? _columnBodyShackingEffect = null;
    [Authored] private IEffect? _pullingEffect = null;
    [Authored] private IEffect? _pullingEffectShadow = null;
    [Authored] private Vector3 _offsetPullingEffectShadow = Vector3.Zero;
    [Authored] private Material? _pullingPartEffectMaterial = null;
    [Authored] private Material? _pullingPartEffectShadowMaterial = null;
    [Authored] private Material? _pullingTailEffectMaterial = null;
    [Authored] private Material? _pullingTailEffectShadowMaterial = null;
    [Authored] private float _rotateEffect = 0;
    private ITweenSequence? _shaking;
    /// <summary>
    /// Counts the first stages begun in the current frame; each takes itself off again a frame
    /// later.
    /// </summary>
    private int _firstStagesCount;

    protected UskoColumnHead? Head { get; private set; }

    protected UskoColumnPieceView? Tail { get; set; }

    /// <summary>From the head outwards.</summary>
    protected List<UskoColumnPieceView> BodyPieces => _bodyPieces;

    protected SceneObject ColumnBody => _columnBodyTransform;

    protected float ColumnPiecesRotation => _columnPiecesRotation;

    /// <summary>Otherwise the piece next to the head slides under it first.</summary>
    protected virtual bool IsPieceViewDestroyingBeforePulling => true;

    public override void OnPress(Slot slot)
    {
        base.OnPress(slot);
        foreach (var piece in GetAllViewPieces())
            piece.View.OnViewClick(null);
    }

    public override IEnumerator StartGlitting(Action? onComplete)
    {
        SoundModule.PlaySound(_hintSound);
        var duration = 0f;
        foreach (var piece in GetAllViewPieces())
        {
            piece.View.OnViewGlitting(null);
            // Hints may differ in length, and onComplete has to wait for the longest.
            duration = Math.Max(duration, piece.View.GetHintAnimationDuration());
        }
        yield return new WaitSeconds(duration);
        onComplete?.Invoke();
    }

    /// <summary>
    /// Layer must have its full value before this runs. With Layer 3 the loop makes pieces 1 and 2,
    /// and the tail takes 3; with Layer 1 there is no body at all.
    /// </summary>
    protected virtual void SetupView()
    {
        _columnBodyTransform.Transform.LocalPosition = Vector3.Zero;
        // The head hangs under ViewRoot and not under the column body, so the body's shake leaves
        // it in place.
        Head = CreateColumnPieceView(_headOriginal, 0, ViewRoot);
        Head.DisactivateMasks();
        for (var number = 1; number < Layer; number++)
            if (GetRandomBodyPieceOriginal() is { } original)
                _bodyPieces.Add(CreateColumnPieceView(original, number, _columnBodyTransform));
        Tail = CreateColumnPieceView(_tailOriginal, Layer, _columnBodyTransform);
    }

    /// <summary>From the head to the tail.</summary>
    protected virtual IEnumerable<UskoColumnPieceView> GetAllViewPieces()
    {
        if (Head is not null)
            yield return Head;
        foreach (var piece in _bodyPieces)
            yield return piece;
        if (Tail is not null)
            yield return Tail;
    }

    /// <summary>Hits of one moment show one reaction.</summary>
    protected override void PlayHitFirstStage(HitInfo hit, Slot slot)
    {
        base.PlayHitFirstStage(hit, slot);
        StartRoutine(Play());

        IEnumerator Play()
        {
            _firstStagesCount++;
            foreach (var piece in GetAllViewPieces())
                piece.View.OnViewHit(M3Settings.HitFirstStageDuration, null);
            // Only the first hit of a frame reacts here, and only if no earlier hit is still being
            // shown. Otherwise ApplyHit plays the reaction when the turn of the late hit comes.
            if (_firstStagesCount == 1 && !_hits.IsAnyShown)
                PlayDestroyingSegmentReaction();
            yield return null;
            _firstStagesCount--;
        }
    }

    protected virtual void PlayDestroyingSegmentReaction() => Head?.PlayDestroyingSegmentReactionEffect();

    /// <summary>Takes off one piece and draws in the others. The next hit is shown once that has ended.</summary>
    protected virtual Routine PlayPieceViewDestroying()
    {
        PlayColumnShakingTweens();
        // With no body left the tail is the last piece, so it gets its own materials and its own
        // removal.
        var isTail = _bodyPieces.Count == 0;
        var position = _columnBodyTransform.Transform.Position;
        PlayEffectWithViewRotation(_pullingEffect, position, isTail ? _pullingTailEffectMaterial : _pullingPartEffectMaterial);
        PlayEffectWithViewRotation(
            _pullingEffectShadow, position + _offsetPullingEffectShadow, isTail ? _pullingTailEffectShadowMaterial : _pullingPartEffectShadowMaterial);
        return StartRoutine(isTail ? PlayTailDestroying() : PlayBodyPieceDestroying());
    }

    protected virtual IEnumerator PlayTailDestroying()
    {
        DestroyPiece(Tail);
        Tail = null;
        yield break;
    }

    /// <summary>Moves all pieces behind the head by one slot.</summary>
    protected virtual IEnumerator PullBodyAndTailPiecesToHead()
    {
        // A piece that is gone already has left its place to the next one.
        var firstNumber = IsPieceViewDestroyingBeforePulling ? 1 : 0;
        var start = GameTime.Scaled.Now;
        for (var progress = 0f; progress < 1;)
        {
            yield return null;
            progress = Math.Min((float)(GameTime.Scaled.Now - start) / _pulligColumnDuration, 1);
            // The first listed piece starts from slot 2 if the one before it is gone, and from 1
            // if it is itself to slide under the head. In the first case the pieces stand at 1.75,
            // 2.75 and so on at progress 0.25, and end on 1, 2 and so on.
            var number = firstNumber + 1 - progress;
            foreach (var piece in _bodyPieces)
                piece.Transform.LocalPosition = GetColumnPieceViewLocalPosition(number++);
            // The loop has left number one slot beyond the last body piece, which is the tail's
            // place.
            Tail?.Transform.LocalPosition = GetColumnPieceViewLocalPosition(number);
        }
    }

    protected void PlayColumnShakingTweens()
    {
        Head?.ActivateMasks();
        foreach (var piece in GetAllViewPieces())
            if (piece != Head)
                PlayEffectWithViewRotation(_columnBodyShackingEffect, piece.Transform.Position, material: null);
        Head?.PlayShakingTween(_shakingDuration);
        // A shake that still runs is stopped and the body put back first, or the new tween would
        // start from a shifted position.
        StopShaking();
        _shaking = _columnBodyShackingTween?.PlayFor(_shakingDuration, _columnBodyTransform.Transform);
        Head?.DisactivateMasksWithDelay(_shakingDuration);
    }

    /// <summary>Effects come from pools, so without a material they get their own back.</summary>
    protected void PlayEffectWithViewRotation(IEffect? effectOriginal, Vector3 position, Material? material)
    {
        if (Content.EmitEffectAndPlay(effectOriginal, _columnBodyTransform.Transform, position) is not { } effect)
            return;
        effect.Transform.LocalRotation = new Vector3(0, 0, _rotateEffect);
        // Both searches take in inactive particles, because Zip pairs the two lists by order and
        // they have to match.
        var particles = effect.SceneObject.GetComponentsInChildren<Particles>(includeInactive: true);
        foreach (var (own, original) in particles.Zip(effectOriginal!.SceneObject.GetComponentsInChildren<Particles>(includeInactive: true)))
            own.Material = material ?? original.Material;
    }

    protected T CreateColumnPieceView<T>(T original, int number, SceneObject? parent) where T : UskoColumnPieceView
    {
        var piece = _instantiator.Create(original, parent);
        piece.Transform.LocalPosition = GetColumnPieceViewLocalPosition(number);
        piece.SetShadowOffset(_offsetShadow);
        if (piece.NeedRotateToTailDirection)
            piece.Transform.LocalRotation = new Vector3(0, 0, _columnPiecesRotation);
        piece.View.OnSetup(this, ParentSlot);
        return piece;
    }

    /// <summary>Counted in slots from the head.</summary>
    protected Vector3 GetColumnPieceViewLocalPosition(float number) => new(TailDirectionIntVector.ToVector2() * number * SlotSize, 0);

    /// <summary>
    /// Lets the view show its break before the object goes, unlike DestroyAllPieces. A piece that
    /// doesn't exist is passed over.
    /// </summary>
    protected static void DestroyPiece(UskoColumnPieceView? piece)
    {
        if (!piece.Exists())
            return;
        piece.View.OnViewDestroy(null);
        piece.SceneObject.Destroy();
    }

    /// <summary>Also when the field goes, and nobody is to see them break.</summary>
    protected virtual void DestroyAllPieces()
    {
        StopShaking();
        // ApplyHit destroys the head piece but leaves Head set, so a piece may be gone already
        // when this reaches it.
        foreach (var piece in GetAllViewPieces().ToArray())
            piece.OrNone()?.SceneObject.Destroy();
        _bodyPieces.Clear();
        (Head, Tail) = (null, null);
        _firstStagesCount = 0;
    }

    private IEnumerator PlayBodyPieceDestroying()
    {
        // Where the pull comes first, the piece has to stay in the list to slide, since only
        // listed pieces are moved. Where the removal comes first, it must have left the list, or
        // the others would end one slot too far out.
        if (!IsPieceViewDestroyingBeforePulling)
            yield return PullBodyAndTailPiecesToHead();
        DestroyPiece(_bodyPieces[0]);
        _bodyPieces.RemoveAt(0);
        if (IsPieceViewDestroyingBeforePulling)
            yield return PullBodyAndTailPiecesToHead();
    }

    private void StopShaking()
    {
        _shaking?.Stop();
        _shaking = null;
        _columnBodyTransform.Transform.LocalPosition = Vector3.Zero;
    }

    /// <summary>
    /// Null only if no variants are authored; SetupView then adds no body piece.
    /// </summary>
    private UskoColumnPieceView? GetRandomBodyPieceOriginal()
    {
        if (_bodyPiecesVariantsOriginal.Count > 0)
            return _bodyPiecesVariantsOriginal[Randomness.Looks.Next(_bodyPiecesVariantsOriginal.Count)];
        Log.Error("#UskoCuttingColumn#Unable to InstantiateRandomBodyPiece because _bodyPiecesVariantsOriginal IsNullOrEmpty");
        return null;
    }
}
