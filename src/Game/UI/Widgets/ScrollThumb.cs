using Engine.UI;

namespace Orvat.HollinOfUsko.Gui;

/// <summary>Shows how long a list is and which part of it is seen: its rectangle takes that share of the bar around it.</summary>
public sealed class ScrollThumb : Component
{
    [Authored]
    public ScrollView? ScrollView { get; set; }

    protected override void OnLateUpdate()
    {
        if (ScrollView is not { Content: { } content } list)
            return;
        var view = (list.Viewport ?? (RectTransform)list.Transform).Size.Y;
        var share = content.Size.Y > 0 ? Math.Clamp(view / content.Size.Y, 0.08f, 1) : 1;
        var start = Math.Clamp(list.VerticalNormalizedPosition, 0, 1) * (1 - share);
        var rect = (RectTransform)Transform;
        rect.AnchorMin = rect.AnchorMin with { Y = start };
        rect.AnchorMax = rect.AnchorMax with { Y = start + share };
    }
}
