/*
 * Draws a rainbow tile whose wiping is governed by one shader value. Initialize has to come first,
 * as it makes the set of values that SetMoveOnGradient writes to. After that,
 * HideSmoothlyByMagnetMove picks an end value and leads the tile there in a routine.
 */
using System.Collections;
using Orvat.DeveVudodad.Match3.Impl.Core;

namespace Orvat.HollinOfUsko.Match3.Impl;

/// <summary>A piece of rainbow that a magnet wipes away as it moves over it.</summary>
public sealed class RainbowTile : ILiveContent
{
    private const string MoveOnTextureGradient = "_MoveOnTextureGradient";

    [Authored] private SpriteRenderer _renderer = null!;

    /// <summary>What these mean is up to the shader.</summary>
    [Authored] private float _idleGradient = 0;

    [Authored] private float _hideByDrainMagnetMoveGradient = 0;
    [Authored] private float _hideBySourceMagnetMoveGradient = 0;
    [Authored] private float _fullHideByDrainMagnetMoveGradient = 0;
    [Authored] private float _fullHideBySourceMagnetMoveGradient = 0;

    public SpriteRenderer Render => _renderer;

    public override void Initialize()
    {
        base.Initialize();
        _renderer.IsFlippedX = false;
        _renderer.Values = new ShaderValues();
        _renderer.Values.Set("_OwnPlace", _renderer.Sprite!.GetPlace());
        SetMoveOnGradient(_idleGradient);
    }

    public void SetMoveOnGradient(float value) => _renderer.Values!.Set(MoveOnTextureGradient, value);

    /// <summary>A change that begins late still ends in time.</summary>
    public IEnumerator ChangeGradientSmoothly(float startGradient, float endGradient, float elapsedTime, float duration)
    {
        // With a duration of 0.5 s and 0.2 s already gone, the first value lies 0.4 of the way
        // along, and 0.3 s are left. A duration of 0 skips the loop, and with it the division, and
        // sets the end value at once.
        for (; elapsedTime < duration; elapsedTime += GameTime.Delta)
        {
            SetMoveOnGradient(float.Lerp(startGradient, endGradient, Math.Clamp(elapsedTime / duration, 0, 1)));
            yield return null;
        }
        SetMoveOnGradient(endGradient);
    }

    public void HideSmoothlyByMagnetMove(bool isDrainMagnet, float elapsedTime, float duration, bool isFullHide)
    {
        var gradient = (isDrainMagnet, isFullHide) switch
        {
            (true, true) => _fullHideByDrainMagnetMoveGradient,
            (true, false) => _hideByDrainMagnetMoveGradient,
            (false, true) => _fullHideBySourceMagnetMoveGradient,
            (false, false) => _hideBySourceMagnetMoveGradient,
        };
        // Starts from _idleGradient, whatever the tile shows now, and elapsedTime makes up for a
        // late start.
        StartRoutine(ChangeGradientSmoothly(_idleGradient, gradient, elapsedTime, duration));
    }
}
