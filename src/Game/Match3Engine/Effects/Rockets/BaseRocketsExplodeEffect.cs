namespace Orvat.DeveVudodad.Match3.Impl.Core;

/// <summary>An explosion that sends rockets over the field.</summary>
public abstract class BaseRocketsExplodeEffect : ParticleEffect
{
    public event Action<Slot, RocketPart>? OnEffectHitSlot;
    public event Action? OnAllRocketPartsLeftField;

    /// <summary>The order in which the rockets are numbered.</summary>
    public static IReadOnlyList<Side> SideSortingOrder { get; } = [Side.Right, Side.Top, Side.Left, Side.Bottom];

    /// <summary>The owner hits the slots that the rockets pass.</summary>
    public virtual bool IsOverrideActionHit => false;

    protected void InvokeEffectHitSlot(Slot slot, RocketPart rocket) => OnEffectHitSlot?.Invoke(slot, rocket);

    protected void InvokeAllRocketPartsLeftField() => OnAllRocketPartsLeftField?.Invoke();
}
