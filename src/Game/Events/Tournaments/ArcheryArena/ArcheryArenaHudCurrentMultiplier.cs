/*
 * Animates a multiplier by widening a viewport, counting the text, and narrowing the viewport
 * again. ShowAsync runs these stages in turn through ChangeAsync, which drives one float by a
 * tween and throws on cancellation, so that no later stage begins. The full width is measured once
 * on waking and serves as the open size from then on.
 */
using Engine.Animation;
using Engine.UI;
using Orvat.DeveVudodad.Sound;

namespace Orvat.DeveVudodad.Tournaments.Impl;

/// <summary>A strip that unrolls, counts to the new multiplier, and rolls up again.</summary>
public sealed class ArcheryArenaHudCurrentMultiplier : Component
{
    private const float SecondsWithoutChange = 0.5f;

    [Inject] private ISound _sound = null!;

    [Authored] private Text _text = null!;
    [Authored] private TextStyle _textRed = null!;
    [Authored] private TextStyle _textGreen = null!;
    [Authored] private SceneObject _imageRed = null!;
    [Authored] private SceneObject _imageGreen = null!;
    [Authored] private RectTransform _targetViewport = null!;
    [Authored] private float _expandDuration = 0.3f;
    [Authored] private Ease _expandEase = Ease.OutCubic;
    [Authored] private Ease _collapseEase = Ease.InCubic;
    [Authored] private Ease _multiplierAnimationEase = Ease.Linear;
    [Authored] private float _multiplierStepDuration = 0.08f;
    [Authored] private float _minMultiplierAnimationDuration = 0.1f;
    [Authored] private float _maxMultiplierAnimationDuration = 1.5f;
    [Authored] private ISoundData? _countSoundData = null;

    private float _fullViewportWidth;

    public async Task ShowAsync(int from, int to, CancellationToken cancellation)
    {
        try
        {
            _sound.PlaySound(_countSoundData);
            // An unchanged multiplier counts as not falling and is green.
            SetMultiplierColor(isFalling: to < from);
            SetText(from);
            await ChangeAsync(SetViewportWidth, 0, _fullViewportWidth, _expandDuration, _expandEase, cancellation);
            if (from == to)
            {
                // With nothing to count, the strip stays open for a moment so that the number can
                // be read.
                await Wait.Seconds(SecondsWithoutChange, cancellation: cancellation);
            }
            else
            {
                // Time grows with the distance but stays within limits. With the default values, 1
                // to 5 takes 0.08 * 4 = 0.32 seconds, 1 to 2 is raised from 0.08 to 0.1, and 1 to
                // 31 is cut from 2.4 to 1.5.
                var seconds = Math.Clamp(_multiplierStepDuration * Math.Abs(to - from), _minMultiplierAnimationDuration, _maxMultiplierAnimationDuration);
                // The tween passes through fractions, which are rounded to show whole multipliers.
                await ChangeAsync(value => SetText((int)MathF.Round(value)), from, to, seconds, _multiplierAnimationEase, cancellation);
            }
            await ChangeAsync(SetViewportWidth, _fullViewportWidth, 0, _expandDuration, _collapseEase, cancellation);
        }
        finally
        {
            // A cancelled showing would otherwise leave the strip partly open; a destroyed
            // component must not be touched.
            if (!IsDestroyed)
                Collapse();
        }
    }

    public void Collapse() => SetViewportWidth(0);

    protected override void OnWake()
    {
        // Must be read before Collapse sets the width to zero, or the strip could never open.
        _fullViewportWidth = _targetViewport.Size.X;
        Collapse();
    }

    private void SetMultiplierColor(bool isFalling)
    {
        _imageRed.SetActive(isFalling);
        _imageGreen.SetActive(!isFalling);
        _text.Style = isFalling ? _textRed : _textGreen;
    }

    private void SetText(int multiplier) => _text.Value = $"X{multiplier}";

    private void SetViewportWidth(float width) => _targetViewport.SetSize(_targetViewport.Size with { X = width });

    private async Task ChangeAsync(Action<float> set, float from, float to, float seconds, Ease ease, CancellationToken cancellation)
    {
        var tween = new FloatTween(() => from, set, to, seconds) { Target = this, Ease = ease };
        tween.Play();
        await tween.WaitAsync(cancellation);
        cancellation.ThrowIfCancellationRequested();
    }
}
