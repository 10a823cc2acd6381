using System.Collections;
using Orvat.DeveVudodad.Match3.Impl.Core.Items;
using Orvat.DeveVudodad.Sound;
using Orvat.Framework.OrvatTween;

namespace Orvat.DeveVudodad.Match3.Impl.Core;

/// <summary>An effect that flies to a target, which may move on the way.</summary>
public abstract class StrikeEffect : IEffect, IAnimated
{
    private const float SquaredReach = 1e-10f;

    /// <summary>Nothing falls until the strike has arrived.</summary>
    [Authored] public bool gravityLocker = true;

    /// <summary>Nothing on the field follows from the flight, so it draws its chance where looks do.</summary>
    [Authored] private bool _isForShow = false;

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
    public Action onComplete = () => { };
    public IEnumerator? onCompleteCoroutine;
    protected Vector3 startPosition;
    protected Vector3 targetPosition;
    private readonly List<ITweenSequence> _flyTweens = [];
    private Routine? _flight;
    private bool _isComplete;

    public event Action<StrikeEffect>? OnReach;
    public event Action<Transform>? OnTargetTransformChanged;
    public event Action? OnStartKill;

    public StrikeEffectTween[] FlyClipEffects => _flyClipEffects;

    public bool IsDefaultFlyEffectEnabled => _isDefaultFlyEffectEnabled;

    public bool IsOnlyXY => _isOnlyXY;

    public Transform? Icon => _icon;

    public Transform? View => _view ??= FindChild("Icon");

    /// <summary>Stays where the flight began.</summary>
    public Transform? SubEffect => _subEffect ??= FindChild("OnAwake");

    /// <summary>Stays where the flight ended.</summary>
    public Transform? SubEffectDeath => _subEffectDeath ??= FindChild("OnDeath");

    public Transform? Target { get; private set; }

    /// <summary>Where the strike goes; a target that is gone is struck where it was.</summary>
    public Vector3 Aim => Target.Exists() ? Target.Position : targetPosition;

    public float MaxDelayBeforeStart => _delayBeforeStartInSeconds.Y;

    public float DelayBeforeStartResult { get; private set; }

    public virtual Vector3 Offset { get; set; }

    /// <summary>The shortest time from the launch to the end.</summary>
    public float LifeTime { get; set; }

    public Trail? TrailRenderer { get; private set; }

    public bool IsFlyTweenEffectsExist =>
        _flyClipEffects.Length > 0 && Array.TrueForAll(_flyClipEffects, effect => effect.tweenClip is not null);

    protected RandomSource Chance => _isForShow ? Randomness.Looks : Randomness.Game;

    protected virtual bool CanFlyToDynamicTarget => !IsFlyTweenEffectsExist;

    public IEnumerable<string> GetAnimationNames() => [ContentAnimator.ON_AWAKE, ContentAnimator.ON_DEATH];

    /// <summary>The next place of the flight.</summary>
    public abstract Vector3 GetNewPosition(Vector3 currentPosition, Vector3 targetPosition);

    public virtual void ClearLastEffect()
    {
    }

    public virtual IEnumerator Death()
    {
        yield break;
    }

    /// <summary>Also turns a strike in flight to another target.</summary>
    public virtual void SetTarget(Transform target)
    {
        Target = target;
        SetTarget(target.Position);
        OnTargetTransformChanged?.Invoke(target);
    }

    public virtual void SetTarget(Vector3 target)
    {
        ClearLastEffect();
        startPosition = Transform.Position;
        targetPosition = _isOnlyXY ? target with { Z = startPosition.Z } : target;
        SceneObject.SetActive(true);
    }

    public Vector3 GetVectorToTarget() => Target!.Position - Transform.Position;

    public float GetAngleToTarget(Vector3 vector) => MathF.Atan2(vector.Y, vector.X) * (180 / MathF.PI);

    public void InvokeOnReach() => OnReach?.Invoke(this);

    public override void Initialize()
    {
        base.Initialize();
        Target = null;
        targetPosition = Vector3.Zero;
        onComplete = () => { };
        onCompleteCoroutine = null;
        _isComplete = false;
        if (_view is not null)
            _view.LocalPosition = Vector3.Zero;
    }

    public override bool IsComplete() => _isComplete;

    public override void Play()
    {
        DelayBeforeStartResult = Chance.Range(_delayBeforeStartInSeconds.X, _delayBeforeStartInSeconds.Y);
        base.Play();
    }

    public override void Launch()
    {
        base.Launch();
        _isComplete = false;
        _flight?.Stop();
        // The field waits for the strike even while its object is switched off, so the flight must go on without it.
        _flight = Routine.Start(Fly());
    }

    public override void Stop()
    {
        _flight?.Stop();
        _flyTweens.ForEach(tween => tween.Stop());
        _flyTweens.Clear();
        base.Stop();
    }

    /// <summary>In degrees, from the right.</summary>
    protected static Vector3 DirectionOf(float angle) => Vector2.UnitX.Rotate(angle).To3D();

    /// <summary>The shorter way round, in degrees.</summary>
    protected static float TurnTowards(float angle, float targetAngle, float step)
    {
        var turn = MathF.IEEERemainder(targetAngle - angle, 360);
        return MathF.Abs(turn) <= step ? targetAngle : angle + MathF.CopySign(step, turn);
    }

    protected virtual IEnumerator FlyToDynamicTarget()
    {
        var moved = GetMovementApplyTransform();
        while (true)
        {
            if (Target.Exists())
                targetPosition = Target.Position;
            var position = Transform.Position;
            if (_isOnlyXY)
                targetPosition.Z = position.Z;
            var next = GetNewPosition(position, targetPosition);
            moved.Position = next;
            // The position read back may differ by a rounding error, and then the flight would never end.
            if (Vector3.DistanceSquared(next, targetPosition) < SquaredReach)
                yield break;
            if (_isDefaultFlyEffectEnabled)
                moved.Position = next + Vector3.UnitY * TimeAssistant.DeltaTime;
            yield return null;
        }
    }

    protected virtual Transform GetMovementApplyTransform() => Transform;

    protected override void Complete()
    {
        _isComplete = true;
        base.Complete();
    }

    protected override void OnWake()
    {
        base.OnWake();
        TrailRenderer = GetComponent<Trail>();
    }

    protected override void OnKill()
    {
        OnStartKill?.Invoke();
        if (IsFlyTweenEffectsExist)
            foreach (var effect in _flyClipEffects)
                if (effect.applyTransform.Exists())
                    effect.applyTransform.LocalPosition = Vector3.Zero;
        if (_view.Exists())
            _view.LocalPosition = Vector3.Zero;
        TakeBack(_subEffect);
        TakeBack(_subEffectDeath);
        ReleaseGravity();
        base.OnKill();
    }

    private Transform? FindChild(string name) => SceneObject.Find(name)?.Transform;

    private IEnumerator Fly()
    {
        View?.SceneObject.SetActive(false, "the strike has not begun to fly");
        var startTime = GameTime.Scaled.Now;
        if (gravityLocker)
            SessionInfoModule.CurrentSessionInfo?.rule.OrNone()?.AddGravityLocker(this);
        SoundModule.PlaySound(_onAwakeSound);
        animator?.Play(ContentAnimator.ON_AWAKE);
        if (animator?.GetClipDuration(ContentAnimator.ON_AWAKE) is > 0 and var awaking)
            yield return new WaitForSecondsStable(awaking);
        if (DelayBeforeStartResult > 0)
            yield return new WaitForSecondsStable(DelayBeforeStartResult);

        View?.SceneObject.SetActive(true);
        LeaveHere(SubEffect);
        if (CanFlyToDynamicTarget)
        {
            yield return FlyToDynamicTarget();
        }
        else
        {
            yield return PlayFlyTweens();
            ReleaseGravity();
            Complete();
        }

        // A flight by animations may have ended the strike already, but whoever waits for its arrival must still hear of it.
        if (!IsKillInitedOnce)
        {
            LeaveHere(SubEffectDeath);
            SoundModule.PlaySound(_onDeathSound);
            animator?.Play(ContentAnimator.ON_DEATH);
        }
        OnReach?.Invoke(this);

        if (LifeTime + startTime - GameTime.Scaled.Now is > 0 and var rest)
            yield return new WaitForSecondsStable((float)rest);
        if (_delayBeforeDeath > 0)
            yield return new WaitForSecondsStable(_delayBeforeDeath);
        onComplete();
        if (onCompleteCoroutine is not null)
            yield return onCompleteCoroutine;
        ReleaseGravity();
        yield return Death();
        if (animator is not null)
            yield return animator.WaitForPlaying();
        if (!_isComplete)
            Complete();
    }

    protected IEnumerator PlayFlyTweens()
    {
        var running = 0;
        foreach (var (clip, applied) in _flyClipEffects)
        {
            if (clip is null)
                continue;
            if (clip.GetValueObject<TweenStrikeValueObject>() is not { } values)
            {
                Log.Info($"#TweenStrikeValueObject# is null [{SceneObject.Name}]");
                continue;
            }
            Direct(values);
            var moved = applied ?? Transform;
            moved.Position = startPosition;
            running++;
            _flyTweens.Add(clip.CreateTweenSequence(moved).OnComplete(() => running--).MonitorTargetDestruction(true).Play(0));
        }
        while (running > 0)
            yield return null;
        _flyTweens.Clear();
    }

    /// <summary>Tells an animation where to go and how fast.</summary>
    private void Direct(TweenStrikeValueObject values)
    {
        if (values is TweenStrikeValueObjectWithRandomOffset withOffset)
            withOffset.SetPassed(startPosition + Offset);
        var own = Transform.Position;
        var to = _useTargetPositionOffsetRelativeToEffectForFlyTweens ? Aim - own : Aim;
        values.SetEnd(_isOnlyXY ? to with { Z = own.Z } : to);
        var distance = Vector2.Distance(own.To2D(), Aim.To2D());
        values.Duration = new Duration(_tweenSpeed > 0 ? distance / _tweenSpeed : 0);
    }

    private void ReleaseGravity() => SessionInfoModule.CurrentSessionInfo?.rule.OrNone()?.RemoveGravityLocker(this);

    /// <summary>Starts a part of the strike that does not fly with it.</summary>
    private void LeaveHere(Transform? effect)
    {
        if (effect is null)
            return;
        effect.SceneObject.SetParent(SceneObject.Parent);
        effect.SceneObject.SetActive(true);
    }

    private void TakeBack(Transform? effect)
    {
        if (!effect.Exists())
            return;
        if (effect.Parent != Transform)
            effect.SceneObject.SetActive(false, "its strike is over");
        // The flight has changed its own size and turn, which must not pass into the effect's next life.
        effect.SceneObject.SetParent(SceneObject, ParentMode.Reset);
    }

    /// <summary>An animation of the flight and what it moves; the strike itself where nothing is named.</summary>
    public record struct StrikeEffectTween(ITweenSequenceData? tweenClip, Transform? applyTransform);
}
