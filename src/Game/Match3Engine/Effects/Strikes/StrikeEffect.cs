/*
 * Forms the base of effects that fly to a target, given as a point or as a Transform. A subclass
 * supplies GetNewPosition for the movement, while authored tween clips can describe the flight
 * instead. Arrival, a change of target and the start of the kill are reported by events, and
 * onComplete and onCompleteCoroutine let the owner attach its own follow-up.
 */
using System.Collections;
using Orvat.DeveVudodad.Match3.Impl.Core.Items;
using Orvat.DeveVudodad.Sound;
using Orvat.Framework.OrvatTween;

namespace Orvat.DeveVudodad.Match3.Impl.Core;

/// <summary>An effect that flies to a target, which may move on the way.</summary>
public abstract class StrikeEffect : IEffect, IAnimated
{
    /// <summary>Nothing falls until the strike has arrived.</summary>
    [Authored] public bool gravityLocker = true;

    [Authored] private ISoundData? _onAwakeSound = null;
    [Authored] private ISoundData? _onDeathSound = null;

    /// <summary>The shortest and the longest delay.</summary>
    [Authored] private Vector2 _delayBeforeStartInSeconds = default;

    [Authored] private float _tweenSpeed = 0;
    [Authored] private StrikeEffectTween[] _flyClipEffects = [];
    [Authored] private bool _isDefaultFlyEffectEnabled = true;
    [Authored] private bool _isOnlyXY = false;
    [Authored] private bool _useTargetPositionOffsetRelativeToEffectForFlyTweens = false;
    [Authored] private float _delayBeforeDeath = 0;
    [Authored] private Transform? _view = null;
    [Authored] private Transform? _icon = null;
    [Authored] private Transform? _subEffect = null;
    [Authored] private Transform? _subEffectDeath = null;
    /// <summary>
    /// Starts as an empty action, so it can be invoked without a null check. It is a plain field
    /// and not an event: assigning with = drops whatever was attached before.
    /// </summary>
    public Action onComplete = () => { };
    /// <summary>
    /// Unlike onComplete it is null when there is no follow-up, so it needs a check before it is
    /// run.
    /// </summary>
    public IEnumerator? onCompleteCoroutine;
    protected Vector3 startPosition;
    protected Vector3 targetPosition;

    public event Action<StrikeEffect>? OnReach;
    public event Action<Transform>? OnTargetTransformChanged;
    public event Action? OnStartKill;

    public StrikeEffectTween[] FlyClipEffects => _flyClipEffects;

    public bool IsDefaultFlyEffectEnabled => _isDefaultFlyEffectEnabled;

    public bool IsOnlyXY => _isOnlyXY;

    public Transform? Icon => _icon;

    public Transform? View => throw new NotImplementedException();

    public Transform? SubEffect => throw new NotImplementedException();

    public Transform? SubEffectDeath => throw new NotImplementedException();

    /// <summary>
    /// The setter is private, so an override of SetTarget can change this only by calling the base
    /// method.
    /// </summary>
    public Transform? Target { get; private set; }

    /// <summary>
    /// Y is the longest delay and X the shortest.
    /// </summary>
    public float MaxDelayBeforeStart => _delayBeforeStartInSeconds.Y;

    public float DelayBeforeStartResult { get; private set; }

    public virtual Vector3 Offset { get; set; }

    /// <summary>The shortest time from the launch to the end.</summary>
    public float LifeTime { get; set; }

    public Trail? TrailRenderer { get; private set; }

    /// <summary>
    /// Needs at least one entry and a clip in each: two entries of which one lacks its clip give
    /// false. The length check matters because TrueForAll returns true for an empty array.
    /// </summary>
    public bool IsFlyTweenEffectsExist =>
        _flyClipEffects.Length > 0 && Array.TrueForAll(_flyClipEffects, effect => effect.tweenClip is not null);

    /// <summary>
    /// By default tween clips and following a moving target exclude each other; RocketEffect
    /// overrides this with true.
    /// </summary>
    protected virtual bool CanFlyToDynamicTarget => !IsFlyTweenEffectsExist;

    public IEnumerable<string> GetAnimationNames() => [ContentAnimator.ON_AWAKE, ContentAnimator.ON_DEATH];

    /// <summary>The next place of the flight.</summary>
    public abstract Vector3 GetNewPosition(Vector3 currentPosition, Vector3 targetPosition);

    /// <summary>
    /// An empty hook, so it can be called on a strike that has nothing to clear.
    /// </summary>
    public virtual void ClearLastEffect()
    {
    }

    public virtual IEnumerator Death()
    {
        // Makes the method an iterator that ends on its first step, so the default death takes no
        // time and callers still get a routine they can run.
        yield break;
    }

    public virtual void SetTarget(Transform target) => throw new NotImplementedException();

    public virtual void SetTarget(Vector3 target) => throw new NotImplementedException();

    /// <summary>
    /// Points from the strike to the target and is not normalised, so its length is the distance.
    /// It throws while Target is null.
    /// </summary>
    public Vector3 GetVectorToTarget() => Target!.Position - Transform.Position;

    /// <summary>
    /// Reads only the argument and not Target, so pass GetVectorToTarget() for the angle to the
    /// current target. The result is in degrees from the positive X axis, between -180 and 180, and
    /// Z is ignored: (0, 1) gives 90, (-1, 0) gives 180 and (0, -1) gives -90.
    /// </summary>
    public float GetAngleToTarget(Vector3 vector) => MathF.Atan2(vector.Y, vector.X) * (180 / MathF.PI);

    /// <summary>
    /// Lets subclasses and outside code raise OnReach, which C# otherwise reserves for this class.
    /// </summary>
    public void InvokeOnReach() => OnReach?.Invoke(this);

    public override void Initialize() => throw new NotImplementedException();

    public override bool IsComplete() => throw new NotImplementedException();

    public override void Launch() => throw new NotImplementedException();

    public override void Play() => throw new NotImplementedException();

    protected virtual IEnumerator FlyToDynamicTarget() => throw new NotImplementedException();

    /// <summary>
    /// The transform that the flight moves, by default that of the strike itself; an override can
    /// move another one.
    /// </summary>
    protected virtual Transform GetMovementApplyTransform() => Transform;

    protected override void Complete() => throw new NotImplementedException();

    protected override void OnWake() => throw new NotImplementedException();

    protected override void OnKill() => throw new NotImplementedException();

    /// <summary>An animation of the flight and what it moves; the strike itself where nothing is named.</summary>
    public record struct StrikeEffectTween(ITweenSequenceData? tweenClip, Transform? applyTransform);
}
