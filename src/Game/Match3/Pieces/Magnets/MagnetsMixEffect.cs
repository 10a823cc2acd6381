/*
 * Gives the effect the look of the pair that has met; UskoMagnet calls SetMagnetsSprite after it
 * emits the effect and before it plays it.
 */
namespace Orvat.HollinOfUsko.Match3.Impl;

/// <summary>Two magnets that become one blast.</summary>
public sealed class MagnetsMixEffect : UskoRainbowBallsMixEffect
{
    /// <summary>They show the colour of the magnets.</summary>
    [Authored] private SpriteRenderer[]? _magnetsSpriteRenderers = null;

    [Authored] private Sprite? _defaultPinwheelSprite = null;
    [Authored] private Sprite? _megaPinwheelSprite = null;
    [Authored] private SpriteRenderer _firstMagnetlIcon = null!;
    [Authored] private SpriteRenderer _secondMagnetIcon = null!;

    public void SetMagnetsSprite(Sprite? sprite, bool isMegaPinwheelEnabled)
    {
        // Without renderers for the colour, the pinwheel icons keep their sprites too.
        if (_magnetsSpriteRenderers is null)
            return;
        foreach (var renderer in _magnetsSpriteRenderers)
            renderer.Sprite = sprite;
        _firstMagnetlIcon.Sprite = _secondMagnetIcon.Sprite = isMegaPinwheelEnabled ? _megaPinwheelSprite : _defaultPinwheelSprite;
    }
}
