/*
 * State and tuning of a chip's movement, kept on the chip and written from outside by whoever
 * moves it. Falling, impulse and landing each have their own flags and velocities. The limits come
 * from the shared match settings through virtual properties, so one kind of chip can fall
 * differently. Distances are compared squared, which spares a root: an offset of 0.5 becomes 0.25.
 */
using R3;

namespace Orvat.DeveVudodad.Match3.Impl.Core.Items.Chips;

/// <summary>A chip's fall and its bounce after explosions. The fall system drives them.</summary>
public abstract partial class BaseChip
{
    public ReactiveProperty<bool> ReactiveFalling { get; } = new(false);

    /// <summary>
    /// The same object under a read-only type. A new subscriber gets the current value at once,
    /// false on a fresh chip, and then the changes.
    /// </summary>
    public ReadOnlyReactiveProperty<bool> Falling => ReactiveFalling;

    /// <summary>Faster chips are stretched.</summary>
    public float Velocity
    {
        get => throw new NotImplementedException();
        set => throw new NotImplementedException();
    }

    public float Acceleration { get; set; }

    public float VelocityWhenReachParentSlotPosition { get; set; }

    public int VelocityIndexWhenReachParentSlotPosition { get; set; }

    /// <summary>
    /// Counting begins at 1, not 0.
    /// </summary>
    public int NextSlotNumberSinceStartFalling { get; set; } = 1;

    public Vector3 LastDirectionFallingVelocity { get; set; }

    public Vector3 TargetLocalPosition { get; private set; }

    /// <summary>The push of an explosion.</summary>
    public Vector3 Impulse { get; set; }

    /// <summary>
    /// Impulse is a plain property, so assigning it does not move this flag; only code within
    /// BaseChip can.
    /// </summary>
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

    /// <summary>
    /// Read from the settings at each access, not cached, so a changed setting counts from the next
    /// read.
    /// </summary>
    public virtual float FallAcceleration => M3Settings.ChipFallAcceleration;

    public virtual float StartFallVelocity => M3Settings.ChipStartVelocity;

    public virtual float MaxFallVelocity => M3Settings.ChipMaxVelocity;

    public virtual float DeltaVelocity => M3Settings.DeltaChipVelocity;

    public void SetImpulse(Vector3 impulse) => throw new NotImplementedException();

    /// <summary>A falling chip takes none.</summary>
    public void AddImpulse(Vector3 additiveImpulse) => throw new NotImplementedException();

    public void ResetPhysicsParameters() => throw new NotImplementedException();

    public void ApplyFallingScaling(float scalingProgress) => throw new NotImplementedException();

    public override void ApplyScaling(float progress) => throw new NotImplementedException();

    public override void ApplyVisualChange(float progress) => throw new NotImplementedException();
}
