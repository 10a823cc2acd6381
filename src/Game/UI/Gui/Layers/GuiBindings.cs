using Orvat.Framework.Gui.Impl;
using Orvat.HollinOfUsko.Gui;

namespace Orvat.Framework.Gui;

public static class GuiBindings
{
    /// <summary>Binds the layers and the window stack, which need assets and input beside them.</summary>
    public static void BindGui(this Container container, GuiResourcesProvider resources)
    {
        container.Bind<SeenNews>();
        container.Bind<GuiResourcesProvider>().ToInstance(resources);
        container.BindAll<GuiModule>();
        container.BindAll<ViewStack>();
        container.BindAll<HudManager>();
    }
}
