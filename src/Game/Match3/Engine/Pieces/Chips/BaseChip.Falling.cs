using R3;

namespace Orvat.DeveVudodad.Match3.Impl.Core.Items.Chips;

/// <summary>A chip's fall and its bounce after explosions. The fall system drives them.</summary>
public abstract partial class BaseChip
{
    /// <summary>Weaker pushes do not move a chip.</summary>
    private const float LeastImpulse = 0.1f;

    /// <summary>Nobody sees a chip jump this far.</summary>
    private const float LeastReturn = 0.01f;

    private float _velocity;

    public ReactiveProperty<bool> ReactiveFalling { get; } = new(false);

    public ReadOnlyReactiveProperty<bool> Falling => ReactiveFalling;

    /// <summary>Faster chips are stretched.</summary>
    public float Velocity
    {
        get => _velocity;
        set
        {
            _velocity = value;
            Stretch();
        }
    }

    public float Acceleration { get; set; }

    public float VelocityWhenReachParentSlotPosition { get; set; }

    public int VelocityIndexWhenReachParentSlotPosition { get; set; }

    public int NextSlotNumberSinceStartFalling { get; set; } = 1;

    public Vector3 LastDirectionFallingVelocity { get; set; }

    public Vector3 TargetLocalPosition { get; private set; }

    /// <summary>The push of an explosion.</summary>
    public Vector3 Impulse { get; set; }

    public bool HasImpulse { get; private set; }

    public float ImpulseVelocity { get; set; }

    public bool IsRestoringFromImpulse { get; set; }

    public bool IsLanding { get; set; }

    public bool AfterFallingDelayStarted { get; private set; }

    public float VerticalScalingProgress { get; private set; }

    public bool IsGravityBlocked { get; set; }

    public bool IsMoveToParentSlotBlocked { get; set; }

    public bool IsGeneratedAndFlyingToFirstParentSlot { get; set; }

    /// <summary>Squared distance from which on the chip is out of its slot.</summary>
    public virtual float SqrSlotOutOffset => M3Settings.ChipOutOffset * M3Settings.ChipOutOffset;

    public virtual bool IsLandingAnimationEnabled => true;

    public virtual bool IsSynchronouslyFalling => M3Settings.IsSynchronousFalling;

    public virtual float FallAcceleration => M3Settings.ChipFallAcceleration;

    public virtual float StartFallVelocity => M3Settings.ChipStartVelocity;

    public virtual float MaxFallVelocity => M3Settings.ChipMaxVelocity;

    public virtual float DeltaVelocity => M3Settings.DeltaChipVelocity;

    /// <summary>A chip that is already far from its slot takes no more.</summary>
    public void SetImpulse(Vector3 impulse)
    {
        if (M3Settings.IsTooFarForImpulse(Transform.LocalPosition))
            return;
        HasImpulse = impulse.Length() >= LeastImpulse;
        Impulse = M3Settings.LimitImpulse(impulse);
    }

    /// <summary>A falling chip takes none.</summary>
    public void AddImpulse(Vector3 additiveImpulse)
    {
        if (!ReactiveFalling.Value)
            SetImpulse(Impulse + additiveImpulse);
    }

    public void ResetPhysicsParameters()
    {
        Velocity = 0;
        ImpulseVelocity = 0;
        Impulse = Vector3.Zero;
        HasImpulse = IsRestoringFromImpulse = false;
    }

    /// <summary>Whoever moves the chip from now on takes it from where it is seen.</summary>
    public void StopSwinging()
    {
        if (HasImpulse)
            ResetPhysicsParameters();
    }

    public void ApplyFallingScaling(float scalingProgress)
    {
        VerticalScalingProgress = scalingProgress;
        Transform.LocalScale = FallingScale;
    }

    public override void ApplyScaling(float progress)
    {
        var fullScale = _isScalingInFalling && AttachedToContent is not BaseBlock ? FallingScale : StartedLocalSize;
        Transform.LocalScale = fullScale * GetAppearingSize(progress);
    }

    public override void ApplyVisualChange(float progress) =>
        AlfaSettable?.SetAlphaForRenderer(float.Lerp(GenerationStartAlpha, 1, Math.Clamp(progress, 0, 1)));

    private Vector3 FallingScale => Vector3.Lerp(
        StartedLocalSize,
        LastDirectionFallingVelocity.X * LastDirectionFallingVelocity.Y != 0 ? MaxDiagonalFallScaling : MaxFallScaling,
        Math.Clamp(VerticalScalingProgress, 0, 1));

    /// <summary>A chip that was moved away glides home, as after a push.</summary>
    private void ReturnFrom(Vector3 place)
    {
        if (ReactiveFalling.Value || Vector3.Distance(place, Transform.Position) < LeastReturn)
            return;
        Transform.Position = place;
        HasImpulse = IsRestoringFromImpulse = true;
        ImpulseVelocity = StartFallVelocity;
    }

    private void Stretch()
    {
        if (!_isScalingInFalling || IsCharged || IsLanding || _velocity == 0 || !IsParentSlotNotNullWithoutBlock)
        {
            VerticalScalingProgress = 0;
        }
        else if (AttachedToContent is BaseBlock)
        {
            VerticalScalingProgress = 0;
            Transform.LocalScale = StartedLocalSize;
        }
        else
        {
            ApplyFallingScaling(Math.Clamp((_velocity - StartFallVelocity) / DeltaVelocity, 0, 1));
        }
    }
}
