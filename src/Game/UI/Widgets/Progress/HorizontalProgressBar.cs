using Engine.UI;

namespace Orvat.HollinOfUsko.Gui;

/// <summary>Fills from one side to the other.</summary>
public sealed class HorizontalProgressBar : BaseProgressBar
{
    [Authored] private Slider _slider = null!;

    public override float UpdatedValue
    {
        get => _slider.Value;
        set => _slider.Value = value;
    }

    protected override bool UpdateParticleSystemStatus(Particles particles, float targetValue)
    {
        var grows = targetValue > UpdatedValue;
        if (grows && !particles.IsPlaying)
            particles.Play();
        else if (!grows && particles.IsPlaying)
            particles.Stop();
        return grows;
    }
}
