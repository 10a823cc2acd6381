using Orvat.DeveVudodad.Match3;
using Orvat.DeveVudodad.Sound;

namespace Orvat.HollinOfUsko.Match3.Impl;

/// <summary>Celebrates the moment in which the last goal is reached.</summary>
public sealed class WinConfetti : Component
{
    [Inject] private IMatch3Module _match3Module = null!;
    [Inject] private ISound _sound = null!;
    [Authored] private Particles _confetti = null!;
    [Authored] private ISoundData? _fanfare = null;

    protected override void OnEnable() => _match3Module.OnAllTargetsIsReached += Celebrate;

    protected override void OnDisable() => _match3Module.OnAllTargetsIsReached -= Celebrate;

    private void Celebrate(ILevelSession session)
    {
        _confetti.Play();
        _sound.PlaySound(_fanfare);
    }
}
