namespace Orvat.DeveVudodad.Match3.Impl.Core;

/// <summary>Lets a strike grow while it is far from its target and shrink as it comes near.</summary>
public sealed class SizeByTargetDistanceChanger : Component
{
    [Authored] private StrikeEffect _strikeEffect = null!;
    [Authored] private float _startSize = 1;
    [Authored] private float _growthSpeed = 0;
    [Authored] private float _reductionSpeed = 0;
    [Authored] private float _maxSize = 1;
    [Authored] private float _minSize = 1;

    /// <summary>The share of the squared distance below which the strike shrinks.</summary>
    [Authored] private float _reductionStartDistanceRatio = 0;

    private float _currentSize;
    private float _startSqrDistanceToTarget;

    public void ResetSie()
    {
        Resize(_startSize);
        _startSqrDistanceToTarget = 0;
    }

    protected override void OnWake()
    {
        ResetSie();
        _strikeEffect.OnTargetTransformChanged += OnTargetChanged;
        _strikeEffect.OnStartKill += ResetSie;
    }

    protected override void OnDestroy()
    {
        _strikeEffect.OnTargetTransformChanged -= OnTargetChanged;
        _strikeEffect.OnStartKill -= ResetSie;
    }

    protected override void OnUpdate()
    {
        var sqrDistance = Vector3.DistanceSquared(Transform.Position, _strikeEffect.Aim);
        // A strike may swing out before it comes nearer.
        _startSqrDistanceToTarget = Math.Max(_startSqrDistanceToTarget, sqrDistance);
        Resize(sqrDistance > _reductionStartDistanceRatio * _startSqrDistanceToTarget
            ? Math.Min(_maxSize, _currentSize + _growthSpeed * GameTime.Delta)
            : Math.Max(_minSize, _currentSize - _reductionSpeed * GameTime.Delta));
    }

    private void OnTargetChanged(Transform target) => _startSqrDistanceToTarget = 0;

    private void Resize(float size)
    {
        _currentSize = size;
        Transform.LocalScale = new Vector3(size);
    }
}
