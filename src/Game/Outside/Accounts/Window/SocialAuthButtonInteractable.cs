using Engine.UI;
using Orvat.Framework.Gui.Impl;

namespace Orvat.DeveVudodad.Nakama.Impl;

/// <summary>Holds all buttons of the window while something is under way.</summary>
public sealed class SocialAuthButtonInteractable : Component
{
    [Authored] private OuterTapFocus _outerTapFocus = null!;

    private List<Button> _buttons = [];

    public void SetInteractable(bool value)
    {
        _outerTapFocus.IsOuterTapForbidden = !value;
        _buttons.ForEach(button => button.Interactable = value);
    }

    protected override void OnWake() => _buttons = [.. SceneObject.GetComponentsInChildren<Button>()];
}
