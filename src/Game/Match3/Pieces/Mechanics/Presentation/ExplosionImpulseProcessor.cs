using Orvat.DeveVudodad.Match3.Impl;
using Orvat.DeveVudodad.Match3.Impl.Core;

namespace Orvat.HollinOfUsko.Match3.Impl;

/// <summary>Lets a content that stays in its place wobble when an explosion pushes it.</summary>
public sealed class ExplosionImpulseProcessor : BaseMechanicLogic
{
    /// <summary>Weaker pushes move nothing.</summary>
    private const float POW_OFFSET_THRESHOLD = 0.01f;

    private const float POW_MIN_IMPULSE = 0.25f;
    private const float ArrivalTolerance = 0.01f;

    [Inject] private Match3SceneSubmodule _match3SceneSubmodule = null!;
    [Inject] private ExplosionImpulseDistributor _explosionImpulseDistributor = null!;
    [Authored] private Transform _impulseTarget = null!;
    private Vector3 _restPosition;
    private Vector3 _impulse;
    private bool _hasImpulse;
    private bool _isRestoring;
    private float _restoringVelocity;

    private MatchThreeSettings Settings => _match3SceneSubmodule.M3Settings;

    private Vector3 Offset
    {
        get => _impulseTarget.LocalPosition - _restPosition;
        set => _impulseTarget.LocalPosition = _restPosition + value;
    }

    protected override void OnWake()
    {
        base.OnWake();
        _restPosition = _impulseTarget.LocalPosition;
    }

    protected override void OnEnable() => _explosionImpulseDistributor.OnExplosionImpulseTouchedSlot += OnTouched;

    protected override void OnDisable()
    {
        _explosionImpulseDistributor.OnExplosionImpulseTouchedSlot -= OnTouched;
        Rest();
    }

    protected override void OnFixedStep()
    {
        if (!_hasImpulse)
            return;
        if (_isRestoring)
            Restore(TimeAssistant.FixedDeltaTime);
        else
            Deviate(TimeAssistant.FixedDeltaTime);
    }

    private void OnTouched(Slot slot, Vector3 impulse)
    {
        // What bursts itself does so where it stands.
        if (slot != SlotContent?.ParentSlot || SlotContent.IsDestroying || Settings.IsTooFarForImpulse(Offset))
            return;
        var sum = _impulse + impulse;
        // A push against the last one stops nothing: the content still has its way back.
        _hasImpulse |= sum.LengthSquared() >= POW_OFFSET_THRESHOLD;
        _impulse = Settings.LimitImpulse(sum);
    }

    private void Deviate(float step)
    {
        Offset += (_impulse - Offset) * step;
        _impulse = Settings.WeakenImpulse(_impulse, Offset, step);
        if (_impulse.LengthSquared() >= POW_MIN_IMPULSE)
            return;
        _impulse = Vector3.Zero;
        _isRestoring = true;
        _restoringVelocity = SlotContent?.ParentSlot.OrNone()?.Chip?.Velocity ?? 0;
    }

    private void Restore(float step)
    {
        _restoringVelocity += Settings.ChipFallAcceleration * step;
        var distance = _restoringVelocity * step;
        var left = Offset.Length();
        if (left < distance + ArrivalTolerance)
            Rest();
        else
            Offset *= 1 - distance / left;
    }

    private void Rest()
    {
        Offset = _impulse = Vector3.Zero;
        _hasImpulse = _isRestoring = false;
        _restoringVelocity = 0;
    }
}
