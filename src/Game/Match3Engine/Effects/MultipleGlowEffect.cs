/*
 * Pairs one sprite renderer with an authored intensity and smoothing value, and overrides play,
 * launch, completion and kill for the glow. Both numbers start at zero and the renderer may be
 * null until one is assigned.
 */
namespace Orvat.DeveVudodad.Match3.Impl.Core;

/// <summary>A picture that lights up and fades.</summary>
public class MultipleGlowEffect : IEffect
{
    [Authored] private SpriteRenderer? _spriteRenderer = null;
    [Authored] private float _intensive = 0;
    [Authored] private float _smooth = 0;

    public override void Launch() => throw new NotImplementedException();

    public override void Play() => throw new NotImplementedException();

    public override bool IsComplete() => throw new NotImplementedException();

    protected override void Complete() => throw new NotImplementedException();

    protected override void OnKill() => throw new NotImplementedException();
}
