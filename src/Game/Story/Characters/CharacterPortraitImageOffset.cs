namespace Orvat.DeveVudodad.Characters.Impl;

public enum CharacterPortraitWindowState
{
    LevelStartWindow = 0,
    WellDoneWindow = 1,
    CharacterDialogWindow = 2,
    LevelCompleteWindow = 3,
    CharacterDialogBubble = 4,
    CharacterWindow = 5,
}

/// <summary>Where somebody's picture stands in each window, by their mood: who is worried sinks a little, who is startled jumps up.</summary>
public sealed class CharacterPortraitImageOffset : Component
{
    [Authored] private Vector2 _levelStartWindowOffset = Vector2.Zero;
    [Authored] private Vector2 _wellDoneWindowOffset = Vector2.Zero;
    [Authored] private Vector2 _characterDialogWindowOffset = Vector2.Zero;
    [Authored] private Vector2 _levelCompleteWindowOffset = Vector2.Zero;
    [Authored] private Vector2 _characterWindowOffset = Vector2.Zero;

    public Vector2 GetCharacterImageOffset(CharacterPortraitWindowState windowState)
    {
        switch (windowState)
        {
            case CharacterPortraitWindowState.LevelStartWindow:
                return _levelStartWindowOffset;
            case CharacterPortraitWindowState.WellDoneWindow:
                return _wellDoneWindowOffset;
            case CharacterPortraitWindowState.CharacterDialogWindow:
                return _characterDialogWindowOffset;
            case CharacterPortraitWindowState.LevelCompleteWindow:
                return _levelCompleteWindowOffset;
            case CharacterPortraitWindowState.CharacterWindow:
                return _characterWindowOffset;
            default:
                Log.Error("CharacterPortraitWindowState not found");
                return Vector2.Zero;
        }
    }

    /// <summary>Puts a picture that was just made where it belongs there.</summary>
    public void MoveFor(CharacterPortraitWindowState windowState) => ((RectTransform)Transform).AnchoredPosition += GetCharacterImageOffset(windowState);
}

/// <summary>What flies from somebody in a mood, as long as the light is on them.</summary>
public sealed class ParticleSystemController : Component
{
    [Authored] private Particles? _particleSystem = null;

    public void PlayParticleSystem() => _particleSystem?.Play();

    public void StopParticleSystem() => _particleSystem?.Stop();
}
