/*
 * Starts the confetti particles and the fanfare when the match-3 scene raises
 * OnShowLevelCompletePanel.
 */
using Orvat.DeveVudodad.Match3.Impl;
using Orvat.DeveVudodad.Sound;

namespace Orvat.HollinOfUsko.Match3.Impl;

/// <summary>Celebrates that all goals are reached.</summary>
public sealed class WinConfetti : Component
{
    [Inject] private BaseMatch3SceneSubmodule _match3Scene = null!;
    [Inject] private ISound _sound = null!;
    [Authored] private Particles _confetti = null!;
    [Authored] private ISoundData? _fanfare = null;

    /// <summary>
    /// Paired with OnDisable: a disabled component does not celebrate, and enabling it again does
    /// not make it celebrate twice.
    /// </summary>
    protected override void OnEnable() => _match3Scene.OnShowLevelCompletePanel += Celebrate;

    protected override void OnDisable() => _match3Scene.OnShowLevelCompletePanel -= Celebrate;

    private void Celebrate()
    {
        _confetti.Play();
        _sound.PlaySound(_fanfare);
    }
}
