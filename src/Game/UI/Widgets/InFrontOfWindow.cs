using Engine.UI;

namespace Orvat.HollinOfUsko.Gui.Impl;

public static class InFrontOfWindow
{
    /// <summary>Draws it in front of its window, whose lists cut nothing off it any more.</summary>
    public static void BringInFront(this SceneObject part)
    {
        var window = part.GetComponentInParents<Canvas>()!.RootCanvas;
        var canvas = part.AddComponent<Canvas>();
        (canvas.OverridesSorting, canvas.SortingLayer, canvas.SortingOrder) = (true, window.SortingLayer, window.SortingOrder + 1);
    }
}
