using Engine.UI;
using Orvat.Framework.Gui;
using Orvat.Framework.Gui.Impl;

namespace Orvat.DeveVudodad.Characters.Impl;

/// <summary>One balloon for all who stand on the stage. Its tail and its name plate belong to whoever speaks.</summary>
public sealed class CharactersDialogBalloon : Component
{
    [Authored] private CharTextDisplayer _charTextDisplayer = null!;
    [Authored] private RectTransform _tail = null!;
    [Authored] private RectTransform _nameplate = null!;
    [Authored] private Text _name = null!;

    public ICharTextDisplayer Say(RectTransform place, string portraitName, string message)
    {
        _name.Value = portraitName;
        foreach (var part in new[] { _tail, _nameplate })
            part.Position = part.Position with { X = place.Position.X };
        _charTextDisplayer.DisplayText(message);
        return _charTextDisplayer;
    }
}
