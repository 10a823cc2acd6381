using Engine.UI;

namespace Orvat.DeveVudodad.Characters.Impl;

/// <summary>Whoever is tapped waves and says something, unless a scene needs them.</summary>
public sealed class CharacterDialogueComponent : Component, IPointerClick
{
    private const string Greeting = "Wave";
    private const float TowardsPlayer = 180;

    [Authored] private string[] _phrases = [];
    [Authored] private float _seconds = 2.5f;

    private int _next;

    public void OnPointerClick(PointerEvent what)
    {
        if (GetComponent<ICharacter>() is not { IsFree: true } character || _phrases.Length == 0)
            return;
        character.CharacterMover.StopMove();
        character.CharacterMover.RotateToPosition(TowardsPlayer);
        character.Animation.PlayAnimation(Greeting);
        character.Say(_phrases[_next++ % _phrases.Length], _seconds);
    }
}
