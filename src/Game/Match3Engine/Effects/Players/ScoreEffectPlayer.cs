/*
 * Takes a position, a score, a colour and a scale for one floating number; the icon may be left
 * out.
 */
namespace Orvat.DeveVudodad.Match3.Impl.Core;

/// <summary>Lets numbers float over the field.</summary>
public sealed class ScoreEffectPlayer(Content content, Match3Field match3Field)
{
    public void ShowScore(Vector3 position, int score, ItemColor color, float scale, Sprite? icon = null) =>
        throw new NotImplementedException();
}
