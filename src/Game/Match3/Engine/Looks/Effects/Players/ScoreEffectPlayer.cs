/*
 * Emits a ScoreEffect for a positive score, fills it and plays it; the template is looked up until
 * it is found and then kept.
 */
namespace Orvat.DeveVudodad.Match3.Impl.Core;

/// <summary>Lets numbers float over the field.</summary>
public sealed class ScoreEffectPlayer(Content content, Match3Field match3Field)
{
    private ScoreEffect? _template;

    public void ShowScore(Vector3 position, int score, ItemColor color, float scale, Sprite? icon = null)
    {
        if (score <= 0 || (_template ??= content.GetTemplate<ScoreEffect>()) is not { } template)
            return;
        var effect = content.Emit(template);
        effect.SceneObject.SetParent(match3Field.SceneFolder?.SceneObject);
        effect.Transform.Position = position;
        effect.Transform.LocalScale = new Vector3(scale);
        // Other colours leave the label as the template has it. Look and text are set before Play,
        // so the effect starts complete.
        if (ItemColorUtils.IsPhysical(color))
            effect.Repaint(color);
        effect.SetLabelText($"{score}");
        effect.SetIcon(icon);
        effect.Play();
    }
}
