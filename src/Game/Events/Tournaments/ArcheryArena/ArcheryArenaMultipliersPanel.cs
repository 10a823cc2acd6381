using Engine.Animation;
using Orvat.DeveVudodad.Sound;

namespace Orvat.DeveVudodad.Tournaments.Impl;

/// <summary>
/// A ladder with a step for each win in a row. Through the mask shines its lit copy, which stands still while the mask climbs.
/// </summary>
public sealed class ArcheryArenaMultipliersPanel : Component
{
    [Inject] private ISound _sound = null!;

    [Authored] private RectTransform _mask = null!;
    [Authored] private RectTransform _selector = null!;
    [Authored] private RectTransform _container = null!;
    [Authored] private int _maxTier = 4;
    [Authored] private float _moveOffset = 100;
    [Authored] private float _maskMoveDuration = 0.25f;
    [Authored] private Ease _maskMoveEase = Ease.OutQuad;
    [Authored] private ISoundData? _moveSoundData = null;

    private Vector3 _baseMaskLocalPosition;
    private Vector3 _baseSelectorLocalPosition;
    private Vector3 _baseContainerLocalPosition;
    private float _offset;
    private Tween? _move;

    public void SetState(int winStreak) => MoveMaskToTierImmediate(GetTier(winStreak));

    /// <summary>Climbs from what was last seen; down it goes at once.</summary>
    public async ValueTask SetStateAsync(int currentWinStreak, int lastWinStreak, CancellationToken cancellation)
    {
        await Wait.NextUpdate(cancellation);
        var (current, last) = (GetTier(currentWinStreak), GetTier(lastWinStreak));
        if (current <= last)
        {
            MoveMaskToTierImmediate(current);
            return;
        }
        MoveMaskToTierImmediate(last);
        await Wait.Seconds(1, cancellation: cancellation);
        await MoveMaskToTierAsync(current, cancellation);
    }

    public int GetTier(int winStreak) => Math.Clamp(winStreak, 0, _maxTier);

    public void MoveMaskToTierImmediate(int tier)
    {
        _move?.Kill();
        _sound.PlaySound(_moveSoundData);
        ApplyLocalYOffset(GetYOffsetForTier(tier));
    }

    public async Task MoveMaskToTierAsync(int tier, CancellationToken cancellation)
    {
        if (cancellation.IsCancellationRequested)
            return;
        _move?.Kill();
        _move = new FloatTween(() => _offset, ApplyLocalYOffset, GetYOffsetForTier(tier), _maskMoveDuration) { Target = this, Ease = _maskMoveEase }.Play();
        await _move.WaitAsync(cancellation);
    }

    protected override void OnWake()
    {
        _baseMaskLocalPosition = _mask.LocalPosition;
        _baseSelectorLocalPosition = _selector.LocalPosition;
        _baseContainerLocalPosition = _container.LocalPosition;
    }

    private float GetYOffsetForTier(int tier) => _moveOffset * tier;

    private void ApplyLocalYOffset(float offset)
    {
        _offset = offset;
        var way = Vector3.UnitY * offset;
        _mask.LocalPosition = _baseMaskLocalPosition + way;
        _selector.LocalPosition = _baseSelectorLocalPosition + way;
        _container.LocalPosition = _baseContainerLocalPosition - way;
    }
}
