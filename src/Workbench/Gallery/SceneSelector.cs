/*
 * Makes one copy of the button per scene name when it starts, in the order of the list from left
 * to right, and lets a click load that scene.
 */
using System.Numerics;
using Engine;
using Engine.UI;

namespace Workbench.Gallery;

/// <summary>Offers scenes by buttons that share its rectangle, each as high as that.</summary>
public sealed class SceneSelector : Component
{
    /// <summary>The letters' share of the height.</summary>
    private const int LettersInHeight = 20;

    [Authored] private List<string> _scenes = [];
    [Authored] private SceneObject _button = null!;

    protected override void OnStart()
    {
        for (var i = 0; i < _scenes.Count; i++)
        {
            // Declared inside the loop, so that each click handler keeps its own name.
            var (name, button) = (_scenes[i], _button.Create(SceneObject));
            // The anchors alone set the place: of four buttons, the second spans 0.25 to 0.5 of
            // the width, and a zero SizeDelta adds nothing to that.
            var rect = (RectTransform)button.Transform;
            (rect.AnchorMin, rect.AnchorMax) = (new Vector2((float)i / _scenes.Count, 0), new Vector2((i + 1f) / _scenes.Count, 1));
            (rect.SizeDelta, rect.AnchoredPosition) = (Vector2.Zero, Vector2.Zero);
            var label = button.GetComponentInChildren<Text>()!;
            (label.Value, label.Size) = (name, ((RectTransform)Transform).Size.Y / LettersInHeight);
            button.RequireComponent<Button>().Clicked += () => Scenes.Load(name);
        }
    }
}
