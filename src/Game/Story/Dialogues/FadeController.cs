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

public enum FadeChangingType
{
    Immediately = 1,
    Gradually = 2,
}

/// <summary>Darkens what lies behind a dialog, more so where something stands before it.</summary>
public sealed class FadeController : Component
{
    private const float SecondsToChange = 0.25f;

    [Authored] private Image _fade = null!;
    [Authored] private Dictionary<FadeType, float> _fadeDatasByType = [];

    public void SetFadeAlpha(FadeType type, FadeChangingType fadeChangingType = FadeChangingType.Gradually)
    {
        if (fadeChangingType == FadeChangingType.Immediately)
            _fade.Color = _fade.Color with { A = _fadeDatasByType[type] };
        else
            _fade.FadeTo(_fadeDatasByType[type], SecondsToChange).Play();
    }
}
