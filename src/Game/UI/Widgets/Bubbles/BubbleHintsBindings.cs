using Orvat.HollinOfUsko.Gui.Impl;

namespace Orvat.HollinOfUsko.Gui;

public static class BubbleHintsBindings
{
    public static void BindBubbleHints(this Container container) => container.BindAll<BubbleHintsModule>();
}
