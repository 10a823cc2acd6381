/*
 * Carries the label and picture that ScoreEffectPlayer fills in before it plays the effect; either
 * may be missing from the template.
 */
using Engine.UI;

namespace Orvat.DeveVudodad.Match3.Impl.Core;

/// <summary>A number that floats over the field.</summary>
public sealed class ScoreEffect : AnimationEffect
{
    [Authored] private Text? _label = null;
    [Authored] private Image? _icon = null;

    public void SetLabelText(string text)
    {
        if (_label is not null)
            _label.Value = text;
    }

    public void SetIcon(Sprite? sprite)
    {
        if (_icon is null)
            return;
        _icon.Sprite = sprite;
        // Without a sprite the picture is hidden, and a later sprite shows it again.
        _icon.SceneObject.SetActive(sprite is not null, "there is no picture to show");
    }
}
