/*
 * Shows the current message with its speaker's name and emoji, and points to the place where the
 * speaker stands. Say sets all of this anew for each message and hands back the text displayer,
 * through which the caller can follow the text. Effects that the caller hangs under Emoji last
 * until the next Say.
 */
using Engine.UI;
using Orvat.Framework.Gui;
using Orvat.Framework.Gui.Impl;

namespace Orvat.DeveVudodad.Characters.Impl;

/// <summary>One balloon for all who stand on the stage. Its tail and its name plate belong to whoever speaks.</summary>
public sealed class CharactersDialogBalloon : Component
{
    /// <summary>
    /// Keeps the tail on the balloon: for a speaker at 300 the name plate goes to 300, but the tail
    /// stops at 210.
    /// </summary>
    private const float FarthestTail = 210;

    [Authored] private CharTextDisplayer _charTextDisplayer = null!;
    [Authored] private RectTransform _tail = null!;
    [Authored] private RectTransform _nameplate = null!;
    [Authored] private Text _name = null!;

    /// <summary>Over the head of whoever speaks.</summary>
    [Authored] private Image _emoji = null!;

    public SceneObject Emoji => _emoji.SceneObject;

    public void Hide() => SetActive(false);

    public ICharTextDisplayer Say(RectTransform place, string portraitName, string message, Sprite? emoji)
    {
        SetActive(true);
        _name.Value = portraitName;
        _nameplate.AnchoredPosition = _nameplate.AnchoredPosition with { X = place.AnchoredPosition.X };
        _tail.AnchoredPosition = _tail.AnchoredPosition with { X = Math.Clamp(place.AnchoredPosition.X, -FarthestTail, FarthestTail) };
        _emoji.Sprite = emoji;
        // Effects of the previous message go first. ToList makes a copy, so that destroying them
        // can't disturb the loop.
        foreach (var effect in Emoji.Children.ToList())
            effect.Destroy();
        // Switched off even if it stays in use, so that whatever reacts to activation begins again
        // with each message. Without a sprite it remains off.
        Emoji.SetActive(false);
        Emoji.SetActive(emoji is not null);
        _charTextDisplayer.DisplayText(message);
        return _charTextDisplayer;
    }

    private void SetActive(bool isActive)
    {
        SceneObject.SetActive(isActive);
        _nameplate.SceneObject.SetActive(isActive);
    }
}
