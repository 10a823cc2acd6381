using Engine.Animation;
using Engine.UI;

namespace Orvat.DeveVudodad.Characters.Impl;

/// <summary>What the scene behind a dialog is darkened for.</summary>
public enum FadeType
{
    Standard = 1,
    CharacterFact = 2,
    Blueprint = 3,
}

/// <summary>Darkens what lies behind a dialog, more so where something stands before it.</summary>
public sealed class FadeController : Component
{
    private const float SecondsToChange = 0.25f;

    [Authored] private Image _fade = null!;
    [Authored] private Dictionary<FadeType, float> _fadeDatasByType = [];

    public void SetFadeAlpha(FadeType type) => _fade.FadeTo(_fadeDatasByType[type], SecondsToChange).Play();
}
