using System.Collections;

namespace Orvat.HollinOfUsko.Gui.Impl;

/// <summary>Lets an image shine again and again.</summary>
public class ShinyEffectController : Component
{
    [Authored] private ShinyEffectUI? _shinyEffect = null;

    /// <summary>Seconds before the first sweep.</summary>
    [Authored] private float _shinyDelay = 0;

    /// <summary>Seconds from one sweep to the next.</summary>
    [Authored] private float _shinyFrequency = 3;
    [Authored] private float _shinyDuration = 1;

    public float ShinyFrequency => _shinyFrequency;

    protected override void OnWake() => _shinyEffect ??= SceneObject.RequireComponent<ShinyEffectUI>();

    protected override void OnEnable() => Restart();

    protected override void OnDisable() => StopRoutines();

    protected void Restart()
    {
        StopRoutines();
        _shinyEffect!.Location = 0;
        StartRoutine(StartWithDelay(_shinyDelay));
    }

    protected virtual IEnumerator StartWithDelay(float delay)
    {
        yield return new WaitSeconds(delay);
        yield return Repeat();
    }

    protected IEnumerator Repeat()
    {
        while (true)
        {
            _shinyEffect!.Play(_shinyDuration);
            yield return new WaitSeconds(_shinyFrequency);
        }
    }
}
