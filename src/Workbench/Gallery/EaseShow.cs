/*
 * Starts one looping tween per child when the scene starts; a child whose name is no Ease, or
 * which has no RectTransform, is passed over and stays still.
 */
using System.Numerics;
using Engine;
using Engine.Animation;

namespace Workbench.Gallery;

/// <summary>Sends each child to and fro with the ease that it is named after.</summary>
public sealed class EaseShow : Component
{
    [Authored]
    public float Distance { get; set; } = 300;

    [Authored]
    public float Seconds { get; set; } = 1.6f;

    protected override void OnStart()
    {
        foreach (var child in SceneObject.Children)
        {
            if (!Enum.TryParse<Ease>(child.Name, out var ease) || child.Transform is not RectTransform rect)
                continue;
            var there = rect.AnchorTo(rect.AnchoredPosition + new Vector2(Distance, 0), Seconds).With(ease);
            // The interval on either side of the move lets the child rest at both ends before it
            // turns.
            var group = new TweenGroup { Loops = -1, IsPingPong = true, Target = rect };
            group.AppendInterval(0.3f).Append(there).AppendInterval(0.3f).Play();
        }
    }
}
