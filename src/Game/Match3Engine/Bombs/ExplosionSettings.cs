namespace Orvat.DeveVudodad.Match3.Impl.Core.Items.Bombs;

/// <summary>How strong an explosion is and how it pushes the chips around it.</summary>
public sealed class ExplosionSettings : IAfterLoading
{
    [Authored] private HitReason _explosionHitReason = HitReason.BombExplosion;
    [Authored] private int _explosionRadius = 1;

    /// <summary>Corners count as near.</summary>
    [Authored] private bool _isHitDiagonalBlocks = true;

    [Authored] private float _explosionForces = 6;
    [Authored] private bool _selfDamage = false;

    /// <summary>The exploded slot gets one more hit at the start.</summary>
    [Authored] private bool _isHitExplosionSlotAdditional = false;

    public HitReason ExplosionHitReason => _explosionHitReason;

    public int ExplosionRadius => _explosionRadius;

    public bool SelfDamage => _selfDamage;

    public bool IsHitExplosionSlotAdditional => _isHitExplosionSlotAdditional;

    /// <summary>The push at each place around a hit slot.</summary>
    public Vector2[,] ImpulseMatrix { get; private set; } = new Vector2[0, 0];

    public int ImpulseMatrixSize => 2 * _explosionRadius + 1;

    public void AfterLoading() => throw new NotImplementedException();

    public override string ToString() =>
        $"[{_explosionHitReason}; {_explosionRadius}; {_isHitDiagonalBlocks}; {_explosionForces}; {_selfDamage}]";
}
