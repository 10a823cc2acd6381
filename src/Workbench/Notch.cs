using System.Numerics;
using Engine;
using Engine.UI;

namespace Workbench;

/// <summary>Takes a strip from the upper edge of the window, and is seen in its middle, like the camera of some notebooks.</summary>
internal sealed class Notch : Component
{
    private const float Left = 0.36f;
    private const int SortingOrder = 32000;

    public static void Cut(int pixels)
    {
        Screen.Insets = new Vector4(0, 0, 0, pixels);
        var canvas = new SceneObject("Notch", isRect: true);
        canvas.AddComponent<Canvas>().SortingOrder = SortingOrder;
        canvas.KeepAcrossScenes();
        var shape = new SceneObject("Shape", canvas, isRect: true);
        shape.AddComponent<Image>().Color = Color.Black;
        shape.AddComponent<Notch>();
    }

    protected override void OnLateUpdate()
    {
        var rect = (RectTransform)Transform;
        (rect.AnchorMin, rect.AnchorMax, rect.SizeDelta) = (new Vector2(Left, Screen.SafeArea.Max.Y / Screen.Size.Y), new Vector2(1 - Left, 1), Vector2.Zero);
    }
}
