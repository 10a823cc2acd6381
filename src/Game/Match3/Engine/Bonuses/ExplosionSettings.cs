namespace Orvat.DeveVudodad.Match3.Impl.Core.Items.Bombs;

/// <summary>How strong an explosion is and how it pushes the chips around it.</summary>
public sealed class ExplosionSettings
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
    public Vector2[,] ImpulseMatrix => field ??= CalculateImpulseMatrix();

    public int ImpulseMatrixSize => 2 * _explosionRadius + 1;

    public override string ToString() =>
        $"[{_explosionHitReason}; {_explosionRadius}; {_isHitDiagonalBlocks}; {_explosionForces}; {_selfDamage}]";

    /// <summary>Away from the centre, and weaker with the distance.</summary>
    private Vector2[,] CalculateImpulseMatrix()
    {
        var matrix = new Vector2[ImpulseMatrixSize, ImpulseMatrixSize];
        var reach = Int2.GetFloatRadius(_explosionRadius, _isHitDiagonalBlocks);
        for (var x = -_explosionRadius; x <= _explosionRadius; x++)
        {
            for (var y = -_explosionRadius; y <= _explosionRadius; y++)
            {
                var offset = new Int2(x, y);
                if (offset == Int2.Zero || !offset.IsInRadius(Int2.Zero, _explosionRadius, _isHitDiagonalBlocks))
                    continue;
                var away = offset.ToVector2();
                var distance = away.Length();
                matrix[x + _explosionRadius, y + _explosionRadius] = away * (_explosionForces * (2 - distance / reach) / distance);
            }
        }
        return matrix;
    }
}
