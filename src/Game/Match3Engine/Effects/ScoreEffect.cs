/*
 * Extends the animated effect with a label and an icon. SetIcon accepts null, which matches the
 * optional icon of ScoreEffectPlayer.ShowScore.
 */
using Engine.UI;

namespace Orvat.DeveVudodad.Match3.Impl.Core;

/// <summary>A number that floats over the field.</summary>
public sealed class ScoreEffect : AnimationEffect
{
    [Authored] private Text? _label = null;
    [Authored] private Image? _icon = null;

    public void SetLabelText(string text) => throw new NotImplementedException();

    public void SetIcon(Sprite? sprite) => throw new NotImplementedException();
}
