using System.Collections;

namespace Orvat.DeveVudodad.Match3.Impl.Core;

/// <summary>A picture that lights up and fades.</summary>
public class MultipleGlowEffect : IEffect
{
    [Authored] private SpriteRenderer? _spriteRenderer = null;

    /// <summary>The alpha at the start.</summary>
    [Authored] private float _intensive = 0;

    /// <summary>The alpha lost each second.</summary>
    [Authored] private float _smooth = 0;

    private Routine? _fading;
    private bool _isComplete;

    /// <summary>Lights up anew, also while it fades.</summary>
    public override void Play()
    {
        _isComplete = false;
        SceneObject.SetActive(true);
        if (_spriteRenderer is not null)
        {
            _spriteRenderer.Enabled = true;
            SetAlpha(_intensive);
        }
        if (IsStarted && _fading is not { IsDone: false })
            Stop();
        base.Play();
    }

    public override void Launch()
    {
        base.Launch();
        _fading = StartRoutine(Fade());
    }

    public override bool IsComplete() => _isComplete || _spriteRenderer is null;

    protected override void Complete()
    {
        _isComplete = true;
        base.Complete();
    }

    private IEnumerator Fade()
    {
        while (_spriteRenderer is { Color.A: > 0 } && _smooth > 0)
        {
            SetAlpha(_spriteRenderer.Color.A - GameTime.Delta * _smooth);
            yield return null;
        }
        Complete();
    }

    private void SetAlpha(float alpha) => _spriteRenderer!.Color = _spriteRenderer.Color with { A = Math.Max(0, alpha) };
}
